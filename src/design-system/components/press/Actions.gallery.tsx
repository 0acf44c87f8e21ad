/*
 * Gallery samples of the pressable components that aren't text buttons: `IconAction`, `IconButton`
 * and `Touchable`, each in its main variants.
 */
import { View } from 'react-native';
import { Sample } from '../../gallery';
import { Label } from '../text/Label';
import { IconAction, IconButton, Touchable } from '.';

/**
 * Gives the samples a handler without any effect.
 */
const go = () => {};

/**
 * The last `IconAction` has neither label nor handler, so only its circle is drawn. The one with a
 * width of 96 shows that `style` can widen the container beyond its minimum of 64. The badge's
 * number is repeated in the accessibility label, because `IconButton` hides the badge from screen
 * readers.
 */
export default () => (
  <>
    <Sample title="IconAction" row>
      <IconAction iconProps={{ name: 'ui-share' }} label="Compartilhar" onPress={go} />
      <IconAction iconProps={{ name: 'ui-download' }} label="Baixar comprovante" onPress={go} style={{ width: 96 }} />
      <IconAction iconProps={{ name: 'ui-delete' }} label="Apagar" onPress={go} disabled />
      <IconAction iconProps={{ name: 'ui-warning' }} />
    </Sample>
    <Sample title="IconButton" row>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 24, padding: 8 }}>
        <IconButton iconProps={{ name: 'ui-close' }} accessibilityLabel="Fechar" size="small" onPress={go} />
        <IconButton iconProps={{ name: 'ui-search' }} accessibilityLabel="Buscar" onPress={go} />
        <IconButton
          iconProps={{ name: 'ui-notification', badgeProps: { label: 3 } }}
          accessibilityLabel="Avisos: 3 novos"
          onPress={go}
        />
        <IconButton iconProps={{ name: 'ui-settings' }} accessibilityLabel="Ajustes" size="large" onPress={go} disabled />
      </View>
    </Sample>
    <Sample title="Touchable">
      {(['highlight', 'opacity', 'none'] as const).map((feedback) => (
        <Touchable key={feedback} feedback={feedback} onPress={go} style={{ padding: 12, borderRadius: 14 }}>
          <Label>{feedback}</Label>
        </Touchable>
      ))}
    </Sample>
  </>
);
