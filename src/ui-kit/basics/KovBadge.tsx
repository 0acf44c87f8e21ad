/*
 * Draws a small rounded label whose colours follow from boolean switches such as `primary` or
 * `danger`. The switches select a palette key, the key gives one colour, and `bordered` decides
 * whether that colour fills the badge or outlines it.
 */
import { View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import type { Palette } from '@/design-system/theme';
import { usePalette } from '../theme/usePalette';
import { KovText } from './KovText';

type Kind = 'primary' | 'secondary' | 'warning' | 'info' | 'success' | 'danger';

export interface KovBadgeProps extends Box, Partial<Record<Kind | 'bordered', boolean>> {}

/**
 * The order of the keys is also the order of precedence, and `satisfies` makes the compiler demand
 * an entry for each kind.
 */
const backgrounds = {
  primary: 'btnPrimaryBg',
  secondary: 'BudgetThirdBarColorOpacity',
  warning: 'btnWarningBg',
  info: 'btnInfoBg',
  success: 'btnSuccessBg',
  danger: 'btnDangerBg',
} satisfies Record<Kind, keyof Palette>;

export function KovBadge({ bordered, style, children, ...props }: KovBadgeProps) {
  const palette = usePalette();
  // The first switch that is set wins: with both `danger` and `primary`, the badge is primary.
  // With none it stays undefined and the neutral badge colours apply.
  const kind = (Object.keys(backgrounds) as Kind[]).find((each) => props[each]);
  const colour = kind ? palette[backgrounds[kind]] : palette.badgeBg;
  // An outlined badge has a transparent background, so its text takes the colour of the border.
  // This is tested first and therefore also covers an outlined secondary badge.
  const textColour = bordered ? colour : kind === 'secondary' ? palette.highlightText : palette.badgeColor;
  return (
    <View
      {...a11y(props)}
      style={[
        {
          alignSelf: 'flex-start',
          justifyContent: 'center',
          height: 27,
          padding: palette.badgePadding,
          paddingHorizontal: 6,
          borderRadius: 13.5,
          borderWidth: bordered ? 1 : 0,
          borderColor: colour,
          backgroundColor: bordered ? 'transparent' : colour,
        },
        style,
      ]}
    >
      <KovText
        numberOfLines={1}
        style={{
          color: textColour,
          fontSize: palette.fontSizeBase,
          lineHeight: palette.lineHeight - 1,
          textAlign: 'center',
          paddingHorizontal: 3,
        }}
      >
        {children}
      </KovText>
    </View>
  );
}
