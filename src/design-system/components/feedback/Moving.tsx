/*
 * Runs a single value through endless rounds and derives the opacity and each transform from it,
 * so that they stay in step.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { repeat } from '../../motion';
import type { Course, MovingProps } from './round';

/** Part of a drawing that repeats an animation endlessly. */
export function Moving({ duration, still = 0, opacity, transform = {} as never, style, children }: MovingProps) {
  const [moment] = useState(() => new Animated.Value(0));
  useEffect(() => repeat(moment, duration, still), [moment, duration, still]);
  // Clamped, so a course holds its end values outside its moments: [0.9, 1] to [1, 0] stays at 1
  // until 0.9.
  const follow = (inputRange: number[], outputRange: number[] | string[]) =>
    moment.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
  // React Native takes a list with one object per transform, and angles as text, such as "360deg".
  const moves = Object.entries<Course>(transform).map(([kind, [moments, values]]) => ({
    [kind]: follow(moments, kind === 'rotate' ? values.map((degrees) => `${degrees}deg`) : values),
  }));
  return (
    <Animated.View style={[style, opacity && { opacity: follow(...opacity) }, { transform: moves as any }]}>
      {children}
    </Animated.View>
  );
}
