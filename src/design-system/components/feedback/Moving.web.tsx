import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { wantsLessMotion } from '@/core/device';
import type { Course, MovingProps } from './round';

const units: Record<string, string> = { scale: '', translateX: 'px', rotate: 'deg' };

function keyframes([moments, values]: Course, write: (value: number) => Keyframe): Keyframe[] {
  const frames = moments.map((offset, at) => ({ ...write(values[at]), offset }));
  return [{ ...frames[0], offset: 0 }, ...frames, { ...frames.at(-1), offset: 1 }];
}

/** The browser moves it by itself. `Animated` would draw it anew in every frame, and slow down what the customer waits for. */
export function Moving({ duration, still = 0, opacity, transform = {} as never, style, children }: MovingProps) {
  const view = useRef<View & Animatable>(null);
  // As a text, so that a drawing with the same course doesn't begin its round again.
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
        animation.finished.catch(() => {}); // being cancelled is its usual end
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
