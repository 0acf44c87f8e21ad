import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions } from 'react-native';
import type { SlideProps } from './slide-props';

/** Slides its content in from the right, and out the same way. */
export function Slide({ isIn, duration, onRest, children }: SlideProps) {
  const { width } = useWindowDimensions();
  const [away] = useState(() => new Animated.Value(duration > 0 ? 1 : 0));
  // biome-ignore lint/correctness/useExhaustiveDependencies: it moves when it comes and when it leaves
  useEffect(() => {
    const motion = { duration, easing: Easing.out(Easing.cubic), useNativeDriver: true };
    Animated.timing(away, { ...motion, toValue: isIn ? 0 : 1 }).start(onRest);
  }, [isIn]);
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateX: Animated.multiply(away, width) }] }]}>
      {children}
    </Animated.View>
  );
}
