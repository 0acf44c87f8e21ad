import { useContext, useState } from 'react';
import type { Kept } from './answers';
import { changesSoFar, SightContext } from './freshness';

/** Decides what a component may request and show, depending on when its screen was opened. */
export function useVisit(isWanted = true) {
  const isInSight = useContext(SightContext);
  const [opened] = useState(changesSoFar);
  return {
    /** A hidden screen reloads nothing until it is visible again. */
    isTurn: ({ state }: { state: { data?: unknown } }) => isWanted && (state.data === undefined || isInSight()),
    /** A screen that is opened after a change must not show data from before it. */
    mayShow: ({ asOf }: Kept) => asOf >= opened,
  };
}
