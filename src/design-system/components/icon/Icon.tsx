import { Text, View } from 'react-native';
import type { Box } from '../../box';
import { Glyph } from '../../icons/Glyph';
import { useGlyph } from '../../icons/useGlyph';
import { textStyle, useTokens } from '../../theme';
import { Badge, type BadgePropsType } from './Badge';
import { presetColour, StatusesStyles } from './icon-colours';

export type IconSize = 'small' | 'line' | 'regular' | 'large' | 'xlarge' | 'xxlarge' | 'xxxlarge' | 'display';

export interface IconPropsType extends Pick<Box, 'style' | 'testID'> {
  name: string;
  size?: IconSize;
  /** Not used if `status` or `presetColor` determines the colour. */
  color?: string;
  status?: 'critical' | 'warning' | 'success';
  /** Uses the fixed colour of a brand or financial category. */
  presetColor?: boolean;
  /** Draws it in grey, even if it has a status. */
  disabled?: boolean;
  badgeProps?: BadgePropsType | null;
}

const sizes: Record<IconSize, number> = {
  small: 16,
  /** In front of a row's text. */
  line: 22,
  regular: 24,
  large: 32,
  xlarge: 40,
  xxlarge: 48,
  xxxlarge: 56,
  display: 72,
};

/** Of the arrows in rows and fields. */
const ARROW = 20;

/** The lines of larger icons become thicker, but less than in proportion. */
const lineOf = (side: number) => 2 * Math.min(1, Math.sqrt(sizes.regular / side));

/** Icons are decoration and invisible to screen readers. A text next to it or the button's label has to say what it means. */
export function Icon(props: IconPropsType) {
  const { name, size = 'regular', color, status, presetColor, disabled, badgeProps, style, testID } = props;
  const tokens = useTokens();
  const glyph = useGlyph(name);
  const side = name.startsWith('ui-chevron-small') ? ARROW : (sizes[size] ?? sizes.regular);
  const colour =
    (disabled && tokens.ColorIconDisabled) ||
    (status && StatusesStyles(tokens).find(({ id }) => id === status)?.iconColor) ||
    (presetColor && presetColour(name, tokens)) ||
    color ||
    tokens.ColorTextDefault;
  return (
    <View
      aria-hidden
      testID={testID ?? 'ICON_COMPONENT_TEST_ID'}
      style={[{ width: glyph === null ? undefined : side, height: side }, style]}
    >
      {glyph && <Glyph glyph={glyph} size={side} color={colour} strokeWidth={lineOf(side)} />}
      {glyph === null && <Text style={[textStyle(12), { color: colour }]}>VIZ Icon not found</Text>}
      {badgeProps && <Badge testID="BADGE_ICON_TEST_ID" {...badgeProps} size="regular" style={badgePlace} />}
    </View>
  );
}

const badgePlace = { position: 'absolute', top: -6, left: '60%' } as const;
