import { useContext, useState } from 'react';
import type { Kept } from './answers';
import { A_MOMENT, changesSoFar, SightContext } from './freshness';

interface Options {
  isWanted?: boolean;
  isAnew?: boolean;
}

/** Decides what a component may request and show, depending on when its screen was opened. */
export function useVisit({ isWanted = true, isAnew }: Options) {
  const isInSight = useContext(SightContext);
  const [opened] = useState(() => ({ asOf: changesSoFar(), at: Date.now() - A_MOMENT }));
  return {
    /** A hidden screen reloads nothing until it is visible again. */
    isTurn: ({ state }: { state: { data?: unknown } }) => isWanted && (state.data === undefined || isInSight()),
    /** A screen that is opened after a change must not show data from before it. */
    mayShow: ({ asOf, at }: Kept) => asOf >= opened.asOf && (!isAnew || at >= opened.at - 100),
  };
}
