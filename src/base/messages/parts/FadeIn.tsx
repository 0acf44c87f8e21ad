/*
 * Animates the opacity of a wrapper from 0 to 1 when it mounts.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { animate } from '@/design-system/motion';

const DURATION = 500;

/** Fades in its content when one view replaces another. */
export function FadeIn({ children }: { children: ReactNode }) {
  // Kept in state so that re-renders reuse the same value. New children alone don't restart the
  // fade; a new mount does.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => animate(opacity, 1, undefined, DURATION), [opacity]);
  return <Animated.View style={{ flex: 1, opacity }}>{children}</Animated.View>;
}
