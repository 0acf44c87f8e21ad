/*
 * Draws an icon beside a switch that fills the rest of the row. The icon's name is taken out of
 * the props, and everything else goes on to KovSwitch. Margins, border and style are set after the
 * spread, so a caller can't change them.
 */
import { View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovSwitch, type KovSwitchProps } from '@/ui-kit/choice/KovSwitch';

/** One thing that is on or off, as a row of a card. */
export function SettingSwitch({ iconName, ...props }: KovSwitchProps & { iconName: string }) {
  const styles = useStyles(SettingSwitchStyles);
  return (
    <View style={styles.row}>
      <Icon name={iconName} color={styles.iconColor} />
      <KovSwitch {...props} withMargins={false} borderless style={styles.switch} />
    </View>
  );
}

/**
 * iconColor is a plain colour, not a style, because Icon takes it as a prop.
 */
const SettingSwitchStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSemiregular, minHeight: 48 },
  switch: { flex: 1 },
  iconColor: tokens.ColorIconHighlight,
}));
