import { useAfter } from '@/core/state';

/** On a good connection the new amount is there before, and nothing flickers. */
const SOON = 700;

/**
 * Whether customers would read for a while what they had before their last payment, because the new amount is slow to arrive. They
 * might believe that nothing was paid, and pay again.
 */
export const useWaitsForNew = ({ isFetching = false, isOutdated = false }): boolean => useAfter(SOON, isFetching && isOutdated);
