import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { wantsLessMotion } from '@/core/device';
import type { Course, MovingProps } from './round';

const units: Record<string, string> = { scale: '', translateX: 'px', rotate: 'deg' };

function keyframes([moments, values]: Course, write: (value: number) => Keyframe): Keyframe[] {
  const frames = moments.map((offset, at) => ({ ...write(values[at]), offset }));
  return [{ ...frames[0], offset: 0 }, ...frames, { ...frames.at(-1), offset: 1 }];
}

/**
 * The browser runs this animation by itself. `Animated` would redraw every frame, and slow down the very work that the customer
 * is waiting for.
 */
export function Moving({ duration, still = 0, opacity, transform = {} as never, style, children }: MovingProps) {
  const view = useRef<View & Animatable>(null);
  // Compared as text, so that the animation only restarts if its values have changed.
  const courses = JSON.stringify([
    ...(opacity ? [keyframes(opacity, (value) => ({ opacity: value }))] : []),
    ...Object.entries<Course>(transform).map(([kind, course]) =>
      keyframes(course, (value) => ({ transform: `${kind}(${value}${units[kind]})` })),
    ),
  ]);
  useLayoutEffect(() => {
    const timing = { duration, iterations: Number.POSITIVE_INFINITY };
    const animations = (JSON.parse(courses) as Keyframe[][]).flatMap((frames) => view.current?.animate(frames, timing) ?? []);
    for (const animation of wantsLessMotion() ? animations : []) {
      animation.pause();
      animation.currentTime = still * duration;
    }
    return () => {
      for (const animation of animations) {
        animation.finished.catch(() => {}); // this promise rejects when the animation is cancelled, which is normal
        animation.cancel();
      }
    };
  }, [courses, duration, still]);
  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}
