/*
 * Shows the elements that separate or space out content: Divider, Spacer and VerticalLine.
 */
import { View } from 'react-native';
import { Sample } from '../../gallery';
import { Button } from '../press/Button';
import { Label } from '../text/Label';
import { Divider, Spacer, VerticalLine } from '.';

/**
 * The dividers have no spaceSize, so they add no space of their own. Spacer puts 24 between its
 * three children. The rows with a VerticalLine are 64 high and follow each other without a gap,
 * and only the middle one has an icon.
 */
export default () => (
  <>
    <Sample title="Divider">
      <Divider />
      <Divider thickness="large" />
      <Divider pattern="dashed" thickness="large" />
      <Divider indent="icon" />
      <Divider indent="image" />
      <Divider lineColor="soft" />
    </Sample>
    <Sample title="Spacer">
      <Spacer margin={24}>
        <Label>Quando</Label>
        <Label>De onde sai</Label>
        <Button label="Continuar" />
      </Spacer>
    </Sample>
    <Sample title="VerticalLine">
      <View>
        {[undefined, 'ui-success', undefined].map((iconName, index) => (
          <View key={index} style={{ flexDirection: 'row', gap: 8, height: 64 }}>
            <VerticalLine iconName={iconName} />
            <Label>Pedido recebido</Label>
          </View>
        ))}
      </View>
    </Sample>
  </>
);
