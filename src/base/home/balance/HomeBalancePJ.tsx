import { useCompanyBalance, useCompanyFutureBalance } from '@/journeys/balances';
import { BalancePanel } from './BalancePanel';

interface Props {
  onPressBalance?(): void;
  onPressFutureBalance(): void;
}

/** What a company has on its account, and what all its scheduled entries add up to. */
export function HomeBalancePJ({ onPressBalance, onPressFutureBalance }: Props) {
  const balance = useCompanyBalance();
  const future = useCompanyFutureBalance();
  return (
    <BalancePanel
      balance={balance}
      overdraft={balance.overdraft}
      onPress={onPressBalance}
      future={future}
      futureLabel="Lançamentos Futuros"
      onPressFuture={onPressFutureBalance}
    />
  );
}
