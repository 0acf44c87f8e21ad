import { scopedStore, useAfter } from '@/core/state';
import type { Kept } from './answers';
import { bankChanged, changesSoFar } from './freshness';

/** The result of `changesSoFar` after the last order of which nobody knows whether the bank has carried it out. */
const useDoubt = scopedStore('session', () => 0);

/**
 * Like `bankChanged`, if nobody knows what has changed. Customers then look for it on the open screens, so these show nothing from before
 * if it can't be reloaded at once.
 */
export function doubtAnswers(): void {
  bankChanged();
  useDoubt.setState(changesSoFar(), true);
}

/** On a good connection the new answer is there before, so forms keep what was typed. */
const AT_ONCE = 700;

/** Whether an answer must not be shown any more. `find` returns it. */
export function useDoubted(query: { error: Error | null; isFetching: boolean }, find: () => Kept | undefined): boolean {
  const doubted = useDoubt();
  const isDoubtful = doubted > 0 && (find()?.asOf ?? doubted) < doubted;
  const isLate = useAfter(AT_ONCE, isDoubtful && query.isFetching);
  return isDoubtful && (isLate || query.error !== null);
}
