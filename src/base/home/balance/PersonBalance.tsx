/*
 * Combines a person's balance and future entries in one panel and words the labels to fit them.
 * For both amounts, null data is passed on as null and absent data as undefined.
 */
import { DateUtil } from '@/core/date';
import type { Navigation } from '@/core/navigation';
import { useBalances, useFutureBalance } from '@/journeys/balances';
import { BalancePanel } from './BalancePanel';

/** What a person can spend now, and what is still to come and go this month. */
export function PersonBalance({ navigation }: { navigation: Navigation }) {
  const balances = useBalances();
  const future = useFutureBalance();
  const amount = balances.data === null ? null : balances.data?.availableBalanceShownOnHome;
  // Both conditions must hold: 3 days with -50000 changes the label, 3 days with 0 doesn't. A
  // missing amount counts as 0.
  const isOverdrawn = balances.overdraftNumberOfDays > 0 && (amount ?? 0) < 0;
  return (
    <BalancePanel
      label={isOverdrawn ? 'Usando o limite da conta' : 'Saldo disponível'}
      balance={{ ...balances, data: amount }}
      currency={balances.currency}
      onPress={() => navigation.navigate('BalancesScreen')}
      future={{ ...future, data: future.data === null ? null : future.data?.amount }}
      futureLabel={future.data ? `Lançamentos futuros até ${DateUtil.format(future.data.until, 'DD/MM')}` : 'Lançamentos futuros'}
    />
  );
}
