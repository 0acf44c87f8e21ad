import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** How far down the customer has looked, in half screens: scrolling seldom draws anything anew. */
export function halvesSeen({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): number {
  const { contentOffset, layoutMeasurement } = nativeEvent;
  // A screen that has just been covered has no height.
  return Math.ceil((contentOffset.y / (layoutMeasurement.height || Number.POSITIVE_INFINITY)) * 2) + 2;
}
