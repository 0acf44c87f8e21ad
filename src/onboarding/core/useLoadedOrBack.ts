import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import type { Navigation } from '@/core/navigation';
import { kit } from '@/core/ports';
import { queryClient } from '@/core/query';

/** For what a screen is of no use without: a failure is told, and closing the alert goes back. Nothing is kept for the next visit. */
export function useLoadedOrBack<T>(navigation: Navigation, key: unknown[], load: () => Promise<T>, failureText?: string) {
  const query = useQuery({ queryKey: ['opening', ...key], queryFn: load, gcTime: 0, retry: false }, queryClient);
  const { error } = query;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each failure is told once
  useEffect(() => {
    if (error) kit().KovAlert.alert(failureText ?? error.message, 'ERROR', 'Opa...', () => navigation.goBack());
  }, [error]);
  return query;
}
