import { useQuery } from '@tanstack/react-query';
import { queryClient, TELLS_MONEY } from '@/core/query';
import { WIDGETS } from '@/journeys/widget';

// No screen tells another one to reload. Whoever changes something says so here, and every view that shows it asks again.

export const BANKS_KEY = ['finance', 'banks'];
export const DAY_KEY = ['finance', 'day'];
export const ENTRY_LISTS = 'finance/entries';

/** For all that follows from entries, banks and plans: totals, balances, one entry's detail. `params` are plain data. */
export const figuresKey = (name: string, ...params: unknown[]) => ['finance', 'figures', name, ...params];

/** Asks the manager. Each set of `params` has its own answer, so an older one never replaces a newer one. */
export const useFigures = <T>(name: string, params: unknown[], load: () => Promise<T>, enabled = true) =>
  useQuery({ queryKey: figuresKey(name, ...params), queryFn: load, enabled, meta: TELLS_MONEY }, queryClient);

async function renew(queryKey: string[]) {
  queryClient.removeQueries({ queryKey, type: 'inactive' });
  // An answer on its way may be older than what has just happened.
  await queryClient.cancelQueries({ queryKey });
  await queryClient.invalidateQueries({ queryKey });
}

/** What is on a screen is asked for again, and stays until the answer has come; the rest is forgotten. It never fails. */
export function refreshFigures(): Promise<void> {
  // Nobody waits for these: a long list asks for each of its pages in turn.
  void renew(['records', ENTRY_LISTS]);
  void renew([WIDGETS, 'finance']);
  return renew(['finance', 'figures']);
}
