import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { repeat } from '../../motion';

/**
 * The clock of a moving drawing: gives a function that says what a measure is at some moments of a round, from 0 to 1.
 * For those who want less motion the drawing stands at the moment `still`.
 */
export function useRounds(duration: number, still = 0) {
  const [moment] = useState(() => new Animated.Value(0));
  useEffect(() => repeat(moment, duration, still), [moment, duration, still]);
  return (inputRange: number[], outputRange: number[] | string[]) =>
    moment.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
}
