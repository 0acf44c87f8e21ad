import { useEffect, useState } from 'react';

/** On a good connection the new amount is there before, and nothing flickers. */
const SOON = 700;

/**
 * Whether customers would read for a while what they had before their last payment, because the new amount is slow to arrive. They
 * might believe that nothing was paid, and pay again.
 */
export function useWaitsForNew({ isFetching = false, isOutdated = false }): boolean {
  const isOnItsWay = isFetching && isOutdated;
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    setLate(false);
    if (!isOnItsWay) return;
    const timer = setTimeout(() => setLate(true), SOON);
    return () => clearTimeout(timer);
  }, [isOnItsWay]);
  return isOnItsWay && isLate;
}
