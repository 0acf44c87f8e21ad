import { useQuery } from '@tanstack/react-query';
import { KovNavigation, type Navigation, routeTo } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { linesQuery } from '../lines/operations';

const LOANS = ['credit', 'loans'];

/** The costs of a loan change every day and with each payment, so they aren't cached once the screen is closed. */
export const useLoanQuery = <T>(key: unknown[], queryFn: () => Promise<T>, enabled = true) =>
  useQuery({ queryKey: [...LOANS, ...key], queryFn, enabled, gcTime: 0 }, queryClient);

/** Call this after a loan has changed, so that the screens below are up to date. */
export function refreshLoans() {
  for (const queryKey of [LOANS, linesQuery.queryKey]) void queryClient.invalidateQueries({ queryKey });
}

export const resetToMyLoans = (navigation: Navigation) => KovNavigation.reset(0, [routeTo('MyLoans')], navigation);
