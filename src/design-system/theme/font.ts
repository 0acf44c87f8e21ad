import { Platform, type TextStyle } from 'react-native';

export { loadFont } from './loadFont';

/** The phone writes in its own typeface; the browser gets ours a moment after the first text. */
export const fontFamily: string = Platform.select({
  web: 'KovaraTextos, system-ui, -apple-system, "Segoe UI", Roboto, sans-serif',
  ios: 'System',
  default: 'sans-serif',
});

export const calcLineHeight = (fontSize: number, factor: number) => fontSize * factor;

/** Size, line height and weight of a text, with figures of equal width so that amounts align. */
export const textStyle = (fontSize: number, fontWeight: '400' | '500' | '600' | '700' = '400'): TextStyle => ({
  fontFamily,
  fontSize,
  fontWeight,
  lineHeight: Math.round(calcLineHeight(fontSize, fontSize > 20 ? 1.25 : 1.4)),
  fontVariant: ['tabular-nums'],
});
