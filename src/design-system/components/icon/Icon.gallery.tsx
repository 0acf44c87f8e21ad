/*
 * Shows icons in several sizes, then with status colours, preset colours and badges, and finally
 * the whole list of names. That last sample is built from `iconTypes`, so its count and contents
 * follow the list without changes here.
 */
import { View } from 'react-native';
import { Sample } from '../../gallery';
import { iconTypes } from '../../icons/glyphs';
import { Caption } from '../text/Caption';
import { Icon } from './Icon';

/**
 * An empty `badgeProps` object still counts as a badge and gives a dot, whereas leaving it out
 * gives none.
 */
export default () => (
  <>
    <Sample title="Tamanhos" row>
      {(['small', 'regular', 'large', 'xlarge', 'xxlarge', 'xxxlarge', 'display'] as const).map((size) => (
        <Icon key={size} name="fin-pix" size={size} />
      ))}
    </Sample>
    <Sample title="Cores e avisos" row>
      <Icon name="ui-success" status="success" />
      <Icon name="ui-warning" status="warning" />
      <Icon name="ui-close" status="critical" />
      <Icon name="cf-food" presetColor />
      <Icon name="plt-whatsapp" presetColor />
      <Icon name="ui-notification" badgeProps={{ label: 3 }} />
      <Icon name="ui-notification" badgeProps={{}} />
      <Icon name="sem-desenho" />
    </Sample>
    <Sample title={`${iconTypes.length} nomes`} row>
      {iconTypes.map((name) => (
        <View key={name} style={{ width: 78, alignItems: 'center', gap: 4 }}>
          <Icon name={name} />
          <Caption size="small" numberOfLines={2} style={{ textAlign: 'center' }}>
            {name}
          </Caption>
        </View>
      ))}
    </Sample>
  </>
);
