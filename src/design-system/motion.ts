import { Animated, Easing, Platform } from 'react-native';
import { wantsLessMotion } from '@/core/device';

/** Moves a value in 200 ms, or at once when the phone asks for less motion. `then` runs in every ending. */
export function animate(value: Animated.Value, toValue: number, then?: () => void, duration = 200) {
  if (wantsLessMotion()) {
    value.setValue(toValue);
    then?.();
    return;
  }
  const useNativeDriver = Platform.OS !== 'web';
  Animated.timing(value, { toValue, duration, easing: Easing.out(Easing.cubic), useNativeDriver }).start(then);
}

/** Runs a value evenly from 0 to 1, over and over, until the returned function ends it. With less motion it stands at `still`. */
export function repeat(value: Animated.Value, duration: number, still: number) {
  if (wantsLessMotion()) return value.setValue(still);
  const round = { toValue: 1, duration, easing: Easing.linear, isInteraction: false, useNativeDriver: Platform.OS !== 'web' };
  const animation = Animated.loop(Animated.timing(value, round));
  animation.start();
  return () => animation.stop();
}
