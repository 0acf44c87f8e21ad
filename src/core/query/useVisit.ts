import { useContext, useEffect, useState } from 'react';
import { bankChanged, changesSoFar, SightContext } from './freshness';
import type { Kept } from './kept';

/** The visits that are open, each with the function that begins it anew. */
const visits = new Set<() => void>();

/**
 * Like `bankChanged`, if nobody knows what has changed. Customers go back and look for it, so the screens below count as just opened. The
 * one that they see now keeps what they have typed.
 */
export function hideOldAnswers(): void {
  bankChanged();
  for (const beginAnew of visits) beginAnew();
}

/** Decides what a component may request and show, depending on when its screen was opened. */
export function useVisit(isWanted = true) {
  const isInSight = useContext(SightContext);
  const [opened, setOpened] = useState(changesSoFar);
  useEffect(() => {
    const beginAnew = () => !isInSight() && setOpened(changesSoFar());
    visits.add(beginAnew);
    return () => void visits.delete(beginAnew);
  }, [isInSight]);
  return {
    /** A hidden screen reloads nothing until it is visible again. */
    isTurn: ({ state }: { state: { data?: unknown } }) => isWanted && (state.data === undefined || isInSight()),
    /** A screen that is opened after a change must not show data from before it. */
    mayShow: ({ asOf }: Kept) => asOf >= opened,
  };
}
