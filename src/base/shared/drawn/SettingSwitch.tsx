/*
 * Draws a row with an icon and a switch that moves at once and then asks the caller's handler.
 * With externalControl, the value prop alone decides what is shown, and the position kept here is
 * ignored.
 */
import { View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovSwitch, type KovSwitchProps } from '@/ui-kit/choice/KovSwitch';
import { useFollowed } from '@/ui-kit/useFollowed';

interface Props extends KovSwitchProps {
  iconName: string;
  /** If it returns or resolves to false, the switch goes back. */
  onValueChange(value: boolean): unknown;
}

/** A setting that can be switched on and off. */
export function SettingSwitch({ iconName, value = false, externalControl, onValueChange, ...props }: Props) {
  const styles = useStyles(SettingSwitchStyles);
  const [isOn, setOn] = useFollowed(value);

  async function turn(next: boolean) {
    // Set before the await, so that the switch doesn't wait for a slow handler.
    setOn(next);
    // Only a strict false moves it back. A handler that returns nothing leaves the switch where
    // the customer put it.
    if ((await onValueChange(next)) === false) setOn(!next);
  }
  return (
    <View style={styles.row}>
      <Icon name={iconName} color={styles.iconColor} />
      <KovSwitch
        {...props}
        externalControl
        value={externalControl ? value : isOn}
        onValueChange={turn}
        withMargins={false}
        borderless
        style={styles.switch}
      />
    </View>
  );
}

const SettingSwitchStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSemiregular, minHeight: 48 },
  switch: { flex: 1 },
  iconColor: tokens.ColorIconHighlight,
}));
