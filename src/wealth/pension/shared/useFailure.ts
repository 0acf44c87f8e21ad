import { useEffect, useState } from 'react';
import { KovApplicationContext } from '@/core/bundles';
import { PensionExceptions } from './PensionExceptions';

type Exit = keyof typeof PensionExceptions;
/** A function, defined outside the component, can choose by the error. */
export type OnFailure = Exit | ((failure: Error) => Exit);

/**
 * If a screen can't show anything because of an error, the customer gets a message. `onFailure` says where they go afterwards:
 * `useFailure(useAnswer(listPlans), 'close')`. Without it, the screen has to show the error.
 */
export function useFailure<Query extends { error: Error | null }>(query: Query, onFailure?: OnFailure): Query {
  const { error: failure } = query;
  const [bundle] = useState(() => KovApplicationContext.currentBundle);
  useEffect(() => {
    // If several requests fail at once, the first failure may already have closed the bundle. The next one would close another.
    if (!failure || !onFailure || KovApplicationContext.currentBundle !== bundle) return;
    PensionExceptions[typeof onFailure === 'function' ? onFailure(failure) : onFailure](failure);
  }, [failure, onFailure, bundle]);
  return query;
}
