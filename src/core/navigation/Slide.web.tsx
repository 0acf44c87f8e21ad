import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SlideProps } from './slide-props';

const EASE_OUT = 'cubic-bezier(0.33, 1, 0.68, 1)';

/** The browser runs this animation by itself. `Animated` would redraw every frame, and delay the screen that is being opened. */
export function Slide({ isIn, duration, onRest, children }: SlideProps) {
  const view = useRef<View & Animatable>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it moves when it comes and when it leaves
  useLayoutEffect(() => {
    if (duration === 0) return onRest?.();
    // Only the start is given here. The styles hold the position where it ends.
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

// With `transform: none`, elements with a fixed position would leave the layer. Moving it by 0 keeps them inside.
const styles = StyleSheet.create({ in: { transform: 'translateX(0)' }, out: { transform: 'translateX(100%)' } });
