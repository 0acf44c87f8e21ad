/*
 * Runs two company queries side by side and feeds both results to one panel, so each amount loads
 * and fails by itself; the overdraft worked out with the balance goes over separately.
 */
import { BalancePanel } from './BalancePanel';
import { useCompanyBalance, useCompanyFutureBalance } from './useBalances';

interface Props {
  onPressBalance?(): void;
  onPressFutureBalance(): void;
}

/** A company's balance, and the total of its scheduled entries. */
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
