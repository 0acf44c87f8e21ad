import { useEffect, useRef } from 'react';
import type { Navigation } from '@/core/navigation';
import { alertError } from '@/journeys/task/run';
import { inOtherWords } from '@/journeys/task/wayOut';

/**
 * Example: `load().catch(failingWith('Erro ao obter a lista
 * '))`
 */
export const failingWith =
  (lead: string) =>
  (failure: unknown): never => {
    throw inOtherWords(failure, { lead });
  };

/**
 * For screens that are useless without their data. After an error, the customer sees a message and returns to the previous
 * screen.
 */
export function useBackOnFailure(query: { data: unknown; error: Error | null; isFetching: boolean }, navigation: Navigation) {
  // Ignores cached errors from an earlier visit, since the query is running again.
  const failure = query.data === undefined && !query.isFetching ? query.error : null;
  const told = useRef<Error>(undefined);
  useEffect(() => {
    if (!failure || told.current === failure) return;
    told.current = failure;
    // If the screen is covered by others, the error is shown when the customer returns to it.
    if ((navigation as { isFocused?(): boolean }).isFocused?.() === false) return;
    navigation.goBack();
    alertError(failure);
  }, [failure, navigation]);
}
