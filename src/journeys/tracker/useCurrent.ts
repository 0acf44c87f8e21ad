import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';

/**
 * For what the bank moves on by itself. It doesn't outlast its screen, and when asking again fails the former answer gives
 * way to the failure: it would pass for the present state.
 */
export function useCurrent<T>(queryKey: unknown[], queryFn: () => Promise<T>) {
  const { data, error, refetch } = useQuery({ queryKey, queryFn, gcTime: 0 }, queryClient);
  return { data: error ? undefined : data, error, refetch };
}
