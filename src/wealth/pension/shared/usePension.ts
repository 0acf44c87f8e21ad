import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { queryClient } from '@/core/query';
import { INVESTED } from '../../investments/shared/queries';
import { PensionExceptions } from './PensionExceptions';

export type OnFailure = keyof typeof PensionExceptions;

/** Whatever is asked under such a key is asked again after every order. */
export const pensionKey = (...key: unknown[]) => [INVESTED, 'pension', ...key];

/** A failure that leaves a screen with nothing to show is told, and ends as `onFailure` says. */
export function useFailure<T>(query: UseQueryResult<T>, onFailure?: OnFailure) {
  const failure = query.data === undefined ? query.error : null;
  useEffect(() => {
    if (failure && onFailure) PensionExceptions[onFailure](failure);
  }, [failure, onFailure]);
  return query;
}

/** A screen's data. */
export const usePension = <T>(key: unknown[], queryFn: () => Promise<T>, onFailure?: OnFailure) =>
  useFailure(useQuery({ queryKey: pensionKey(...key), queryFn }, queryClient), onFailure);
