import { useEffect } from 'react';
import type { Answered } from '@/core/query';
import { PensionExceptions } from './PensionExceptions';

type Exit = keyof typeof PensionExceptions;
/** A function, defined outside the component, can choose by the error. */
export type OnFailure = Exit | ((failure: Error) => Exit);

/**
 * If a screen can't show anything because of an error, the customer gets a message. `onFailure` says where they go afterwards:
 * `useFailure(useAnswer(listPlans), 'close')`
 */
export function useFailure<T>(query: Answered<T>, onFailure?: OnFailure): Answered<T> {
  const { error: failure } = query;
  useEffect(() => {
    if (failure && onFailure) PensionExceptions[typeof onFailure === 'function' ? onFailure(failure) : onFailure](failure);
  }, [failure, onFailure]);
  return query;
}
