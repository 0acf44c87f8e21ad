import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { scopedStore } from '@/core/state';
import { useSafeFrame } from '@/design-system/components/screen/insets';

/** How far down the customer has looked, in half screens: scrolling seldom draws anything anew. */
const seen = scopedStore('session', () => ({ halves: 2 }));

export function look({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
  const { contentOffset, layoutMeasurement } = nativeEvent;
  const halves = Math.ceil((contentOffset.y / layoutMeasurement.height) * 2) + 2;
  if (halves > seen.getState().halves) seen.setState({ halves });
}

export function useSeenUntil(): number {
  const { height } = useSafeFrame();
  return (seen().halves * height) / 2;
}
