import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import type { Navigation } from '@/core/navigation';
import { kit } from '@/core/ports';
import { queryClient } from '@/core/query';

/**
 * For screens that are useless without their data. An error is shown in an alert, which closes the screen. The data aren't
 * cached.
 */
export function useLoadedOrBack<T>(navigation: Navigation, key: unknown[], load: () => Promise<T>, failureText?: string) {
  const query = useQuery({ queryKey: ['opening', ...key], queryFn: load, gcTime: 0, retry: false }, queryClient);
  const { error } = query;
  // biome-ignore lint/correctness/useExhaustiveDependencies: shows each error once
  useEffect(() => {
    if (error) kit().KovAlert.alert(failureText ?? error.message, 'ERROR', 'Opa...', () => navigation.goBack());
  }, [error]);
  return query;
}
