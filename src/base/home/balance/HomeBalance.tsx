import { useEffect } from 'react';
import { KovPerformance } from '@/core/analytics';
import { DateUtil } from '@/core/date';
import { useFutureBalance } from '@/journeys/balances';
import { BalancePanel } from './BalancePanel';
import { useBalances } from './useBalances';

const OPENING = 'HOMEPF_BALANCE_OPEN';
const performance = KovPerformance.getInstance();

interface Props {
  onPressBalance?(): void;
  onPressFutureBalance?(): void;
}

/** A person's available balance, and the entries that are still to come this month. */
export function HomeBalance({ onPressBalance, onPressFutureBalance }: Props) {
  const balances = useBalances();
  const future = useFutureBalance();
  const isFetched = balances.data !== undefined || balances.error !== null;
  useEffect(() => performance.startTrace(OPENING), []);
  useEffect(() => {
    if (isFetched) performance.stopTrace(OPENING);
  }, [isFetched]);

  // If the bank sends words in place of an amount, there is no sum.
  const amount = balances.data && (balances.data.availableBalanceShownOnHome ?? null);
  return (
    <BalancePanel
      balance={{ ...balances, data: amount }}
      overdraft={balances.overdraft}
      onPress={onPressBalance}
      future={{ ...future, data: future.data?.amount }}
      futureLabel={future.data ? `Agendado até ${DateUtil.format(future.data.until, 'DD/MM')}` : 'Agendado'}
      onPressFuture={onPressFutureBalance}
    />
  );
}
