import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { queryClient } from '@/core/query';
import { INVESTED } from '../../investments/shared/queries';
import { PensionExceptions } from './PensionExceptions';

/** Whatever is asked under such a key is asked again after every order. */
export const pensionKey = (...key: unknown[]) => [INVESTED, 'pension', ...key];

/** A screen's data. A failure that leaves it with nothing to show is told, and ends as `onFailure` says. */
export function usePension<T>(key: unknown[], queryFn: () => Promise<T>, onFailure?: keyof typeof PensionExceptions) {
  const query = useQuery({ queryKey: pensionKey(...key), queryFn }, queryClient);
  const failure = query.data === undefined ? query.error : null;
  useEffect(() => {
    if (failure && onFailure) PensionExceptions[onFailure](failure);
  }, [failure, onFailure]);
  return query;
}
