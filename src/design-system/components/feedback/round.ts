import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** An animation's values at certain moments between 0 and 1. In between they change evenly, outside they stay the same. */
export type Course = [moments: number[], values: number[]];
export const course = (...course: Course) => course;

export interface MovingProps {
  /** Length of one round, in milliseconds. */
  duration: number;
  /** If the customer prefers less motion, the drawing stays at this moment. */
  still?: number;
  opacity?: Course;
  /** Only one of these is possible. Nest a second `Moving` to combine them. */
  transform?: { scale: Course } | { translateX: Course } | { rotate: Course };
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
