import type { Ref } from 'react';
import type { View, ViewProps } from 'react-native';

/** Where the element comes from and leaves to: moved by a distance, or shrunk to nothing. */
export type Away = ['translateX' | 'translateY', number] | ['scale', 0];

export interface AppearProps extends ViewProps {
  ref?: Ref<View>;
  isIn: boolean;
  /** By default it only fades. */
  away?: Away;
  duration?: number;
  /** Called when it is no longer visible. */
  onGone?(): void;
}
