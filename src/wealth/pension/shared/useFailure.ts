import { useState } from 'react';
import { KovApplicationContext } from '@/core/bundles';
import { useFailureMessage } from '@/journeys/task/useFailureMessage';
import { exits, tellFailure } from './PensionExceptions';

type Exit = keyof typeof exits;
/** A function, defined outside the component, can choose by the error. */
export type OnFailure = Exit | ((failure: Error) => Exit);

/**
 * If a screen can't show anything because of an error, the customer gets a message. `onFailure` says where they go afterwards:
 * `useFailure(useAnswer(listPlans), 'close')`. Without it, the screen has to show the error.
 */
export function useFailure<Query extends { error: Error | null }>(query: Query, onFailure?: OnFailure): Query {
  const [bundle] = useState(() => KovApplicationContext.currentBundle);
  // If several requests fail at once, the first failure may already have closed the bundle. The next one would close another.
  const isOpen = () => KovApplicationContext.currentBundle === bundle;
  useFailureMessage(onFailure && isOpen() ? query.error : null, tellFailure, (failure) => {
    if (onFailure && isOpen()) exits[typeof onFailure === 'function' ? onFailure(failure) : onFailure]?.();
  });
  return query;
}
