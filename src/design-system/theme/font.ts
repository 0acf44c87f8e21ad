import { Platform, type TextStyle } from 'react-native';

export { loadFont } from './loadFont';

/** Phones use their own typeface. Browsers load ours shortly after the first text is visible. */
export const fontFamily: string = Platform.select({
  web: 'KovaraTextos, system-ui, -apple-system, "Segoe UI", Roboto, sans-serif',
  ios: 'System',
  default: 'sans-serif',
});

export const calcLineHeight = (fontSize: number, factor: number) => fontSize * factor;

/** Style of a text. All digits have the same width, so that amounts in a column are aligned. */
export const textStyle = (fontSize: number, fontWeight: '400' | '500' | '600' | '700' = '400'): TextStyle => ({
  fontFamily,
  fontSize,
  fontWeight,
  lineHeight: Math.round(calcLineHeight(fontSize, fontSize > 20 ? 1.25 : 1.4)),
  fontVariant: ['tabular-nums'],
});
