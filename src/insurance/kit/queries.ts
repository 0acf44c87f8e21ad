import { queryClient } from '@/core/query';
import { showNewBalance } from '@/journeys/balances/showNewBalance';
import { WIDGETS } from '@/journeys/widget';

/** Begins the key of every query that an order of the area changes. */
export const INSURED = 'insured';

/** After hiring, changing or cancelling: central, home, balance and cards are read anew. */
export function refreshInsurances(): void {
  for (const queryKey of [[INSURED], [WIDGETS, 'insurance'], ['cards']]) void queryClient.invalidateQueries({ queryKey });
  showNewBalance();
}
