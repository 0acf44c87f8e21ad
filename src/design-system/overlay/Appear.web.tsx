import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { Platform, View } from 'react-native';
import { wantsLessMotion } from '@/core/device';
import type { AppearProps } from './appear-props';

const EASE_OUT = 'cubic-bezier(0.33, 1, 0.68, 1)';

/** The browser moves it by itself. `Animated` would draw it anew in every frame, and slow down what the customer waits for. */
export function Appear({ ref, isIn, away, duration = 200, onGone, ...props }: AppearProps) {
  const view = useRef<View & Animatable>(null);
  useImperativeHandle(ref, () => view.current as View);
  useLayoutEffect(() => {
    // Under test nothing takes time to move, as with `Animated`.
    if (wantsLessMotion() || Platform.isTesting) return isIn ? undefined : onGone?.();
    const gone = { opacity: 0, ...(away && { transform: `${away[0]}(${away[1]}${away[0] === 'scale' ? '' : 'px'})` }) };
    // The other end of the way is how it stands now, also when it has come only half-way.
    view.current?.animate([{ ...gone, offset: isIn ? 0 : 1 }], { duration, easing: EASE_OUT, fill: isIn ? 'none' : 'forwards' });
    if (isIn || !onGone) return;
    const timer = setTimeout(onGone, duration);
    return () => clearTimeout(timer);
  }, [isIn]);
  return <View ref={view} {...props} />;
}
