import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface FillProps {
  /** From 0 to 100. */
  now: number;
  /** Of the whole bar. */
  width: number;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

export const FILLING_TIME = 500;
