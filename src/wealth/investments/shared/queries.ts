import { queryClient, readMoneyAnew } from '@/core/query';
import { KovEventEmitter } from '@/core/shell';
import { useShellEvent } from '@/journeys/task/useShellEvent';

/** The first part of the key for all queries whose answer changes when the customer invests or redeems. */
export const INVESTED = 'invested';

/** Call this after money has moved or may have moved, even without an order. All investments and balances reload. */
export function refreshInvestments() {
  void queryClient.invalidateQueries({ queryKey: [INVESTED] });
  void readMoneyAnew();
}

/** Native screens and the investments app also move money, so reload when the customer returns. */
export const useRefreshOnResume = () => useShellEvent<void>(KovEventEmitter.createEventEmitterOnResume, refreshInvestments);
