import { Animated, Easing, Platform } from 'react-native';
import { wantsLessMotion } from '@/core/device';

/** Animates a value within 200 ms, or sets it at once if the customer prefers less motion. `then` is called in both cases. */
export function animate(value: Animated.Value, toValue: number, then?: () => void, duration = 200) {
  if (wantsLessMotion()) {
    value.setValue(toValue);
    then?.();
    return;
  }
  const useNativeDriver = Platform.OS !== 'web';
  Animated.timing(value, { toValue, duration, easing: Easing.out(Easing.cubic), useNativeDriver }).start(then);
}

/**
 * Moves a value from 0 to 1 again and again. Returns a function that stops it. If the customer prefers less motion, the value
 * stays at `still`.
 */
export function repeat(value: Animated.Value, duration: number, still: number) {
  if (wantsLessMotion()) return value.setValue(still);
  const round = { toValue: 1, duration, easing: Easing.linear, isInteraction: false, useNativeDriver: Platform.OS !== 'web' };
  const animation = Animated.loop(Animated.timing(value, round));
  animation.start();
  return () => animation.stop();
}
