import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { queryClient } from '@/core/query';
import { INVESTED } from '../../investments/shared/queries';
import { PensionExceptions } from './PensionExceptions';

export type OnFailure = keyof typeof PensionExceptions;

/** Queries with such a key reload after each order. */
export const pensionKey = (...key: unknown[]) => [INVESTED, 'pension', ...key];

/**
 * If a screen can't show anything because of an error, the customer gets a message. `onFailure` says where they go afterwards.
 */
export function useFailure<T>(query: UseQueryResult<T>, onFailure?: OnFailure) {
  const failure = query.data === undefined ? query.error : null;
  useEffect(() => {
    if (failure && onFailure) PensionExceptions[onFailure](failure);
  }, [failure, onFailure]);
  return query;
}

/** Loads the data of a screen. */
export const usePension = <T>(key: unknown[], queryFn: () => Promise<T>, onFailure?: OnFailure) =>
  useFailure(useQuery({ queryKey: pensionKey(...key), queryFn }, queryClient), onFailure);
