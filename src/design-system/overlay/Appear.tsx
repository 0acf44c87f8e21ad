/*
 * Fades an element in and out, and with `away` also moves or scales it, all from one value between
 * 0 and 1.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { animate } from '../motion';
import type { AppearProps } from './appear-props';

export function Appear({ isIn, away, duration, onGone, style, ...view }: AppearProps) {
  const [shown] = useState(() => new Animated.Value(0));
  useEffect(() => animate(shown, isIn ? 1 : 0, isIn ? undefined : onGone, duration), [isIn]);
  // With `['translateY', 48]`, a value of 0.5 means half opacity and 24 px.
  const transform: any = away
    ? [{ [away[0]]: shown.interpolate({ inputRange: [0, 1], outputRange: [away[1], away[0] === 'scale' ? 1 : 0] }) }]
    : [];
  return <Animated.View {...view} style={[style, { opacity: shown, transform }]} />;
}
