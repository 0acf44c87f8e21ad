export { hexToRgba } from '@/design-system/theme';
export { BasicColors, Colors, KovColors } from './KovColors';
export { KovFont, KovStyleSheet, KovUIKit, scale } from './KovStyleSheet';
export { KovTheme, KovThemeRoot } from './KovTheme';
