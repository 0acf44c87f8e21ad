import { PixelRatio, Platform, useWindowDimensions } from 'react-native';

/** True on small phones, and on larger ones with enlarged text. Elements that are side by side then need another arrangement. */
export function useIsNarrow(limit = 360) {
  const { width, fontScale } = useWindowDimensions();
  return width / fontScale < limit;
}

/** How many icons with a label fit next to each other. */
export const useColumns = () => (useIsNarrow(320) ? 3 : 4);

/** A minimum width that keeps words from being split. Browsers can calculate it, phones use the given estimate. */
export const longestWord = (guess: number) =>
  Platform.OS === 'web' ? ('min-content' as 'auto') : guess * PixelRatio.getFontScale();
