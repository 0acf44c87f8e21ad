/*
 * Turns scroll events into two facts that are shared through session stores: how far down the
 * customer has seen, and whether the list is moving.
 */
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { scopedStore } from '@/core/state';
import { useSafeFrame } from '@/design-system/components/screen/insets';
import { halvesSeen } from '@/journeys/widget';

/**
 * Two halves make one screen height, so the first screenful counts as seen before any scrolling.
 */
const seen = scopedStore('session', () => ({ halves: 2 }));

const movement = scopedStore('session', () => ({ isScrolling: false }));
const RESTS_AFTER = 400;
let rest: ReturnType<typeof setTimeout>;

export function look(event: NativeSyntheticEvent<NativeScrollEvent>) {
  if (!movement.getState().isScrolling) movement.setState({ isScrolling: true });
  clearTimeout(rest);
  rest = setTimeout(() => movement.setState({ isScrolling: false }), RESTS_AFTER);
  const halves = halvesSeen(event);
  // Only grows, so scrolling back up changes nothing.
  if (halves > seen.getState().halves) seen.setState({ halves });
}

export function useSeenUntil(): number {
  const { height } = useSafeFrame();
  return (seen().halves * height) / 2;
}

export const useIsScrolling = () => movement().isScrolling;
