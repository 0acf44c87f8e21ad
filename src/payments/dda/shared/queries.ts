import { useEffect } from 'react';
import { HomeUpdater } from '@/core/events';
import { KovNavigation, type Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';

/** Options for `useQuery`. Nothing is cached, because a slip that was paid in the meantime would still look unpaid. */
export const ddaQuery = <T>(key: unknown[], queryFn: () => Promise<T>) => ({ queryKey: ['dda', ...key], queryFn, gcTime: 0 });

/**
 * Reloads everything after a change. Requests that are under way are cancelled, because their answers may be older than the
 * change.
 */
export async function showChanges() {
  HomeUpdater.updateHome();
  await queryClient.cancelQueries({ queryKey: ['dda'] });
  await queryClient.invalidateQueries({ queryKey: ['dda'] });
}

/** Reloads after the customer returns from the normal payment screens, because these don't tell whether the slip was paid. */
export function useChangesOnReturn(navigation: Navigation, hasLeft: { current: boolean }) {
  useEffect(
    () =>
      navigation.addListener('focus', () => {
        if (hasLeft.current) void showChanges();
        hasLeft.current = false;
      }),
    [navigation, hasLeft],
  );
}

/** Closes all screens of DDA except a new list of bills. */
export const startAnew = (navigation: Navigation) => KovNavigation.moduleResetTo('InitialScreen', {}, navigation);
