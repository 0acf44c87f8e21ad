import { useEffect } from 'react';
import type { Answered } from '@/core/query';
import { PensionExceptions } from './PensionExceptions';

export type OnFailure = keyof typeof PensionExceptions;

/**
 * If a screen can't show anything because of an error, the customer gets a message. `onFailure` says where they go afterwards:
 * `useFailure(useAnswer(listPlans), 'close')`
 */
export function useFailure<T>(query: Answered<T>, onFailure?: OnFailure): Answered<T> {
  const { error: failure } = query;
  useEffect(() => {
    if (failure && onFailure) PensionExceptions[onFailure](failure);
  }, [failure, onFailure]);
  return query;
}
