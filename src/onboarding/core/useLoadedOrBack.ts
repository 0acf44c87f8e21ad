import { useEffect } from 'react';
import type { Navigation } from '@/core/navigation';
import { kit } from '@/core/ports';
import { useAskedOnce } from '@/core/query';

/** For screens that are useless without their data. An error is shown in an alert, which closes the screen. */
export function useLoadedOrBack<T>(navigation: Navigation, load: () => Promise<T>, failureText?: string) {
  const query = useAskedOnce(load);
  const { error } = query;
  // biome-ignore lint/correctness/useExhaustiveDependencies: shows each error once
  useEffect(() => {
    if (error) kit().KovAlert.alert(failureText ?? error.message, 'ERROR', 'Opa...', () => navigation.goBack());
  }, [error]);
  return query;
}
