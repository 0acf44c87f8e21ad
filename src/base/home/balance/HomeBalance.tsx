import { useEffect } from 'react';
import { KovPerformance } from '@/core/analytics';
import { DateUtil } from '@/core/date';
import { useBalances, useFutureBalance } from '@/journeys/balances';
import { BalancePanel } from './BalancePanel';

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

  const amount = balances.data === null ? null : balances.data?.availableBalanceShownOnHome;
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
