import { useEffect, useRef } from 'react';
import { customerText, KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { alertError } from '@/journeys/task/run';

/** Some services of the credit system hand on another one's whole answer as their message. */
export function translateMessage(error: Error): Error {
  if (!error.message?.includes('"error":')) return error;
  try {
    const text = JSON.parse(error.message).error;
    return typeof text === 'string' && text ? new KovError(text) : error;
  } catch {
    return error;
  }
}

/** The failure, after words that say what was tried. */
export const withLead = (lead: string, failure: unknown) => new KovError(lead + customerText(failure));

/** `load().catch(failingWith('Erro ao obter a lista \n '))` */
export const failingWith =
  (lead: string) =>
  (failure: unknown): never => {
    throw withLead(lead, failure);
  };

/** For a screen that is of no use without its data: the customer is told, and is back where they came from. */
export function useBackOnFailure(query: { data: unknown; error: Error | null; isFetching: boolean }, navigation: Navigation) {
  // A failure that the cache remembers from an earlier visit is being asked about again.
  const failure = query.data === undefined && !query.isFetching ? query.error : null;
  const told = useRef<Error>(undefined);
  useEffect(() => {
    if (!failure || told.current === failure) return;
    told.current = failure;
    // A screen below the one in front shows its failure when the customer comes back to it.
    if ((navigation as { isFocused?(): boolean }).isFocused?.() === false) return;
    navigation.goBack();
    alertError(translateMessage(failure));
  }, [failure, navigation]);
}
