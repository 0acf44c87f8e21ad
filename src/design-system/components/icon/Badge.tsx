/*
 * Draws a small pill with a number or word, or a bare dot if there is no label.
 */
import { Text, View } from 'react-native';
import { a11y, type Box } from '../../box';
import { createStyles, textStyle, useStyles } from '../../theme';

export interface BadgePropsType extends Box {
  /** A number or a word. Without it, the badge is just a dot. */
  label?: string | number;
  /**
   * Only "small" makes a difference. Other values give the normal badge.
   */
  size?: string;
}

export const BadgeStyles = createStyles((tokens) => ({
  badge: {
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 18,
    minHeight: 18,
    paddingHorizontal: 5,
    borderRadius: tokens.SizeBorderRadiusPill,
    backgroundColor: tokens.ColorTextCritical,
  },
  dot: { minWidth: 10, width: 10, minHeight: 10, paddingHorizontal: 0 },
  small: { minWidth: 16, minHeight: 16, paddingHorizontal: 4 },
  text: { ...textStyle(12, '600'), lineHeight: 16, color: tokens.ColorTextOnHighlight },
}));
export type BadgeStylesType = ReturnType<typeof BadgeStyles>;

/**
 * The label is compared with "" and not tested for truth, so the number 0 is shown and doesn't
 * become a dot.
 */
export function Badge({ label = '', size, style, ...props }: BadgePropsType) {
  const styles = useStyles(BadgeStyles);
  // Later styles win: a small badge without a label gets the dot's measures, and the caller's
  // `style` comes last.
  return (
    <View {...a11y(props)} style={[styles.badge, size === 'small' && styles.small, label === '' && styles.dot, style]}>
      {label !== '' && (
        <Text numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.text}>
          {label}
        </Text>
      )}
    </View>
  );
}
