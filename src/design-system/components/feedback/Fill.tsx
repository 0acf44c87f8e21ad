/*
 * Shifts the view left by the share that is still missing, and animates from the share last shown
 * to the new one. With a width of 200, a `now` of 65 ends at a shift of -70.
 */
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { animate } from '../../motion';
import { FILLING_TIME, type FillProps } from './fill-props';

/** The full part of a bar, which slides in from the left. */
export function Fill({ now, width, style, children }: FillProps) {
  const [filled] = useState(() => new Animated.Value(0));
  useEffect(() => animate(filled, now, undefined, FILLING_TIME), [filled, now]);
  const translateX = filled.interpolate({ inputRange: [0, 100], outputRange: [-width, 0] });
  return (
    <Animated.View testID="PROGRESS_BAR_CONTENT_ANIMATED_VIEW_TEST_ID" style={[style, { transform: [{ translateX }] }]}>
      {children}
    </Animated.View>
  );
}
