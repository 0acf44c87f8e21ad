export { hexToRgba } from '@/design-system/theme';
export { BasicColors, Colors, KovColors } from './KovColors';
export { KovFont, KovStyleSheet, KovUIKit, metrics, scale } from './KovStyleSheet';
export { KovTheme, KovThemeRoot } from './KovTheme';
