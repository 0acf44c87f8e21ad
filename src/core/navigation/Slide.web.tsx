import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SlideProps } from './slide-props';

const EASE_OUT = 'cubic-bezier(0.33, 1, 0.68, 1)';

/** The browser moves it by itself. `Animated` would draw it anew in every frame, and hold back the screen that is coming. */
export function Slide({ isIn, duration, onRest, children }: SlideProps) {
  const view = useRef<View & Animatable>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it moves when it comes and when it leaves
  useLayoutEffect(() => {
    if (duration === 0) return onRest?.();
    // The other end of the way is where the style has it.
    const start = { offset: 0, transform: isIn ? 'translateX(100%)' : 'translateX(0)' };
    view.current?.animate([start], { duration, easing: EASE_OUT });
    const timer = setTimeout(() => onRest?.(), duration);
    return () => clearTimeout(timer);
  }, [isIn]);
  return (
    <View ref={view} style={[StyleSheet.absoluteFill, isIn ? styles.in : styles.out]}>
      {children}
    </View>
  );
}

// Unlike none, a move by 0 keeps what is fixed inside of it to the layer.
const styles = StyleSheet.create({ in: { transform: 'translateX(0)' }, out: { transform: 'translateX(100%)' } });
