import { useQuery } from '@tanstack/react-query';
import { queryClient, TELLS_MONEY } from '@/core/query';

// Screens don't tell each other to reload. After a change, call a function from this file, and everything that shows these data
// reloads.

export const BANKS_KEY = ['finance', 'banks'];
export const DAY_KEY = ['finance', 'day'];
export const ENTRY_LISTS = 'finance/entries';

/**
 * The key for everything derived from entries, banks and budgets, such as totals, balances or a single entry. `params` must be
 * plain data.
 */
export const figuresKey = (name: string, ...params: unknown[]) => ['finance', 'figures', name, ...params];

/**
 * Loads data for the finance manager. Each set of `params` has its own cached answer, so a late answer can't replace a newer one.
 */
export const useFigures = <T>(name: string, params: unknown[], load: () => Promise<T>, enabled = true) =>
  useQuery({ queryKey: figuresKey(name, ...params), queryFn: load, enabled, meta: TELLS_MONEY }, queryClient);

async function renew(queryKey: string[]) {
  queryClient.removeQueries({ queryKey, type: 'inactive' });
  // An answer that is still loading may be older than the change.
  await queryClient.cancelQueries({ queryKey });
  await queryClient.invalidateQueries({ queryKey });
}

/**
 * Reloads what is currently visible, which stays until the answer arrives, and removes the rest from the cache. It never fails.
 */
export function refreshFigures(): Promise<void> {
  return renew(['finance', 'figures']);
}
