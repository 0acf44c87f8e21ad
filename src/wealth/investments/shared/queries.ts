import { queryClient, readMoneyAnew } from '@/core/query';
import { KovEventEmitter } from '@/core/shell';
import { useShellEvent } from '@/journeys/task/useShellEvent';

/** Begins the key of every query whose answer changes when the customer invests or redeems. */
export const INVESTED = 'invested';

/** Money has moved, or may have, also outside an order: whoever shows investments or balances reads them anew. */
export function refreshInvestments() {
  void queryClient.invalidateQueries({ queryKey: [INVESTED] });
  void readMoneyAnew();
}

/** The phone's own screens and the investments app move money too, and tell nobody here. */
export const useRefreshOnResume = () => useShellEvent<void>(KovEventEmitter.createEventEmitterOnResume, refreshInvestments);
