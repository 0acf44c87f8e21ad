import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Some moments of a round, from 0 to 1, and what a measure is at each. Before the first and after the last it rests. */
export type Course = [moments: number[], values: number[]];
export const course = (...course: Course) => course;

export interface MovingProps {
  /** Of one round, in milliseconds. */
  duration: number;
  /** For those who want less motion the drawing stands at this moment. */
  still?: number;
  opacity?: Course;
  /** Only one of the three: a second one takes a `Moving` of its own. */
  transform?: { scale: Course } | { translateX: Course } | { rotate: Course };
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
