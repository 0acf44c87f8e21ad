import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** How far the customer has scrolled, in half screens. The coarse unit avoids redrawing on every scroll event. */
export function halvesSeen({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): number {
  const { contentOffset, layoutMeasurement } = nativeEvent;
  // A covered screen has no height.
  return Math.ceil((contentOffset.y / (layoutMeasurement.height || Number.POSITIVE_INFINITY)) * 2) + 2;
}
