import { useContext, useState } from 'react';
import type { Kept } from './answers';
import { A_MOMENT, changesSoFar, SightContext } from './freshness';

interface Options {
  isWanted?: boolean;
  /** It begins without what a former visit has shown. */
  isAnew?: boolean;
}

/** What a component may ask and show, from the moment in which its screen was opened. */
export function useVisit({ isWanted = true, isAnew }: Options) {
  const isInSight = useContext(SightContext);
  const [opened] = useState(() => ({ asOf: changesSoFar(), at: Date.now() - A_MOMENT }));
  return {
    /** What is out of sight waits until it isn't, save for its first answer. */
    isTurn: ({ state }: { state: { data?: unknown } }) => isWanted && (state.data === undefined || isInSight()),
    /** Whoever opens a screen doesn't see what was true before the change that led there. */
    mayShow: ({ asOf, at }: Kept) => asOf >= opened.asOf && (!isAnew || at >= opened.at - 100),
  };
}
