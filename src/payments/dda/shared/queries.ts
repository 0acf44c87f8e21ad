import { useEffect } from 'react';
import { HomeUpdater } from '@/core/events';
import { KovNavigation, type Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';

/** For `useQuery`. Nothing is kept for the next visit: a slip that was paid meanwhile would look open until the bank has answered. */
export const ddaQuery = <T>(key: unknown[], queryFn: () => Promise<T>) => ({ queryKey: ['dda', ...key], queryFn, gcTime: 0 });

/** A slip, a rule or the membership has changed. An answer on its way may be older than that, so it is given up. */
export async function showChanges() {
  HomeUpdater.updateHome();
  await queryClient.cancelQueries({ queryKey: ['dda'] });
  await queryClient.invalidateQueries({ queryKey: ['dda'] });
}

/** For a screen that hands a slip to the bill screens, which don't tell whether they have paid it. */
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

/** Only a fresh list of the bills to pay is left. */
export const startAnew = (navigation: Navigation) => KovNavigation.moduleResetTo('InitialScreen', {}, navigation);
