/*
 * Shows illustrations in the fixed sizes and then every one in `SvgTypes` with its name. Those use
 * "auto", which takes its size from the surroundings, so each is put in a box of 96 by 96.
 */
import { View } from 'react-native';
import { Sample } from '../../gallery';
import { SvgTypes } from '../../icons/illustrations';
import { Caption } from '../text/Caption';
import { Illustration } from './Illustration';

export default () => (
  <>
    <Sample title="Tamanhos" row>
      <Illustration illustration="empty-state-icon" size="small" accessibilityLabel="Nada encontrado" />
      <Illustration illustration="tutorial_1" />
      <Illustration illustration="card" size="large" />
    </Sample>
    <Sample title={`${SvgTypes.length} desenhos`} row>
      {SvgTypes.map((name) => (
        <View key={name} style={{ width: 108, alignItems: 'center', gap: 4 }}>
          <View style={{ width: 96, height: 96 }}>
            <Illustration illustration={name} size="auto" />
          </View>
          <Caption size="small" numberOfLines={2} style={{ textAlign: 'center' }}>
            {name}
          </Caption>
        </View>
      ))}
    </Sample>
  </>
);
