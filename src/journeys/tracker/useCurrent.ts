import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';

/**
 * For data that the bank changes by itself, such as the state of a proposal. It isn't cached after the screen has closed. If a
 * reload fails, the error replaces the old data, which could be outdated.
 */
export function useCurrent<T>(queryKey: unknown[], queryFn: () => Promise<T>) {
  const { data, error, refetch } = useQuery({ queryKey, queryFn, gcTime: 0 }, queryClient);
  return { data: error ? undefined : data, error, refetch };
}
