import { useQuery } from '@tanstack/react-query';
import { KovNavigation, type Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { linesQuery } from '../lines/operations';

const LOANS = ['credit', 'loans'];

/** What a loan costs changes with each day and each payment, so nothing of it outlasts its screen. */
export const useLoanQuery = <T>(key: unknown[], queryFn: () => Promise<T>, enabled = true) =>
  useQuery({ queryKey: [...LOANS, ...key], queryFn, enabled, gcTime: 0 }, queryClient);

/** A loan has changed: the screens below show it as it is now. */
export function refreshLoans() {
  for (const queryKey of [LOANS, linesQuery.queryKey]) void queryClient.invalidateQueries({ queryKey });
}

export const resetToMyLoans = (navigation: Navigation) => KovNavigation.reset(0, [{ name: 'MyLoans' }], navigation);
