import type { Ref } from 'react';
import type { View, ViewProps } from 'react-native';

/** How it stands while it is away: moved along an axis by so many points, or shrunk to nothing. */
export type Away = ['translateX' | 'translateY', number] | ['scale', 0];

export interface AppearProps extends ViewProps {
  ref?: Ref<View>;
  isIn: boolean;
  /** Without it, it only fades. */
  away?: Away;
  duration?: number;
  /** It has left. */
  onGone?(): void;
}
