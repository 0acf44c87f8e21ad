import { queryClient } from '@/core/query';
import { showNewBalance } from '@/journeys/balances/showNewBalance';

/** Begins the key of every query whose answer changes when the customer invests or redeems. */
export const INVESTED = 'invested';

/** Money has moved, or may have: whoever shows investments or balances reads them anew. */
export function refreshInvestments() {
  void queryClient.invalidateQueries({ queryKey: [INVESTED] });
  showNewBalance();
}
