import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { Platform, View } from 'react-native';
import { wantsLessMotion } from '@/core/device';
import type { AppearProps } from './appear-props';

const EASE_OUT = 'cubic-bezier(0.33, 1, 0.68, 1)';

/**
 * The browser runs this animation by itself. `Animated` would redraw every frame, and slow down the very work that the customer
 * is waiting for.
 */
export function Appear({ ref, isIn, away, duration = 200, onGone, ...props }: AppearProps) {
  const view = useRef<View & Animatable>(null);
  useImperativeHandle(ref, () => view.current as View);
  useLayoutEffect(() => {
    // Tests don't wait for animations, just as with `Animated`.
    if (wantsLessMotion() || Platform.isTesting) return isIn ? undefined : onGone?.();
    const gone = { opacity: 0, ...(away && { transform: `${away[0]}(${away[1]}${away[0] === 'scale' ? '' : 'px'})` }) };
    // Only one end of the animation is given. The other one is the current position, even in the middle of a previous animation.
    view.current?.animate([{ ...gone, offset: isIn ? 0 : 1 }], { duration, easing: EASE_OUT, fill: isIn ? 'none' : 'forwards' });
    if (isIn || !onGone) return;
    const timer = setTimeout(onGone, duration);
    return () => clearTimeout(timer);
  }, [isIn]);
  return <View ref={view} {...props} />;
}
