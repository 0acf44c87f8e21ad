import { Dimensions, StyleSheet } from 'react-native';
import { registerStyles, textStyle } from '@/design-system/theme';
import { KovColors } from './KovColors';

export const KovStyleSheet = {
  create: <const T>(styles: T): T => registerStyles(styles),
  flatten: (style: any): any => StyleSheet.flatten(style),
  hairlineWidth: StyleSheet.hairlineWidth,
};

export const KovFont = { Family: 'KovaraTextos' } as const;

const window = Dimensions.get('window');

/** Designs are made for a width of 375. This scales a size to the current window, which is measured once at the start. */
export const scale = (size: number) => (window.width / 375) * size;

/** Styles that older screens use in their own. */
export const KovUIKit = KovStyleSheet.create({
  subtitle: textStyle(18, '600'),
  body1: textStyle(16),
  body2: textStyle(14),
  lead: textStyle(18),
  caption: textStyle(12),
  subtexto: { ...textStyle(14), color: KovColors.BlackSecondary },
  blue: { color: KovColors.KovBlue },
  primaryBlackTextColor: { color: KovColors.Black },
  blackTextColorDisabled: { color: KovColors.BlackInactive },
  formMargins: { marginHorizontal: 16, marginVertical: 12 },
  sideMargins: { marginHorizontal: 16 },
  verticalMargins: { marginVertical: 12 },
});

export const metrics = {
  text: { letterSpacing: scale(0.25) },
  hitSlop: { top: 6, bottom: 6, left: 6, right: 6 },
  screen: { width: Math.min(window.width, window.height), height: Math.max(window.width, window.height) },
};
