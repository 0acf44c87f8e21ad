import { Text, View } from 'react-native';
import type { Box } from '../../box';
import { Glyph } from '../../icons/Glyph';
import { useGlyph } from '../../icons/useGlyph';
import { textStyle, useTokens } from '../../theme';
import { Badge, type BadgePropsType } from './Badge';
import { presetColour, StatusesStyles } from './icon-colours';

export type IconSize = 'small' | 'regular' | 'large' | 'xlarge' | 'xxlarge' | 'xxxlarge' | 'display';

export interface IconPropsType extends Box {
  name: string;
  size?: IconSize;
  color?: string;
  status?: 'critical' | 'warning' | 'success';
  /** The colour that a brand or a financial category has by itself. */
  presetColor?: boolean;
  badgeProps?: BadgePropsType | null;
}

const sizes: Record<IconSize, number> = {
  small: 16,
  regular: 24,
  large: 32,
  xlarge: 40,
  xxlarge: 48,
  xxxlarge: 56,
  display: 72,
};

/** The lines of large icons grow more slowly than their pictures. */
const lineOf = (side: number) => 2 * Math.min(1, Math.sqrt(sizes.regular / side));

/** A drawing that decorates: what it stands for is said by a text beside it or by the label of its button. */
export function Icon({ name, size = 'regular', color, status, presetColor, badgeProps, style, testID }: IconPropsType) {
  const tokens = useTokens();
  const glyph = useGlyph(name);
  const side = sizes[size] ?? sizes.regular;
  const colour =
    color ||
    (status && StatusesStyles(tokens).find(({ id }) => id === status)?.iconColor) ||
    (presetColor && presetColour(name, tokens)) ||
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
