import { PixelRatio, Platform, useWindowDimensions } from 'react-native';

/** A small phone, or a larger one whose text is set large: what else stands side by side needs another place or size. */
export function useIsNarrow() {
  const { width, fontScale } = useWindowDimensions();
  return width / fontScale < 360;
}

/** As a least width it keeps words from splitting. Only a browser can be told so: a phone takes the guess. */
export const longestWord = (guess: number) =>
  Platform.OS === 'web' ? ('min-content' as 'auto') : guess * PixelRatio.getFontScale();
