import { useLayoutEffect, useRef } from 'react';
import { Platform, View } from 'react-native';
import { wantsLessMotion } from '@/core/device';
import { FILLING_TIME, type FillProps } from './fill-props';

const EASE_OUT = 'cubic-bezier(0.33, 1, 0.68, 1)';
const filledTo = (share: number) => ({ transform: `translateX(${share - 100}%)` });

/** The browser moves it by itself. `Animated` would draw it anew in every frame, and slow down what the customer waits for. */
export function Fill({ now, style, children }: FillProps) {
  const view = useRef<View & Animatable>(null);
  const before = useRef(0);
  useLayoutEffect(() => {
    const start = filledTo(before.current);
    before.current = now;
    // Under test nothing takes time to move, as with `Animated`.
    if (!wantsLessMotion() && !Platform.isTesting) view.current?.animate([start], { duration: FILLING_TIME, easing: EASE_OUT });
  }, [now]);
  return (
    <View ref={view} testID="PROGRESS_BAR_CONTENT_ANIMATED_VIEW_TEST_ID" style={[style, filledTo(now)]}>
      {children}
    </View>
  );
}
