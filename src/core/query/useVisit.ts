import { useContext, useState } from 'react';
import { scopedStore } from '@/core/state';
import type { Kept } from './answers';
import { bankChanged, changesSoFar, SightContext } from './freshness';

/** The result of `changesSoFar` after the last order of which nobody knows whether the bank has carried it out. */
const useDoubt = scopedStore('session', () => 0);

/**
 * Like `bankChanged`, if nobody knows what has changed. Customers then look for it on screens that are already open, so nothing from before
 * is shown there any more, not even until it is reloaded.
 */
export function doubtAnswers(): void {
  bankChanged();
  useDoubt.setState(changesSoFar(), true);
}

/** Decides what a component may request and show, depending on when its screen was opened. */
export function useVisit(isWanted = true) {
  const isInSight = useContext(SightContext);
  const [opened] = useState(changesSoFar);
  const doubted = useDoubt();
  return {
    /** A hidden screen reloads nothing until it is visible again. */
    isTurn: ({ state }: { state: { data?: unknown } }) => isWanted && (state.data === undefined || isInSight()),
    /** A screen that is opened after a change must not show data from before it. */
    mayShow: ({ asOf }: Kept) => asOf >= Math.max(opened, doubted),
  };
}
