import { type Navigation, NavigationTypes } from '@/core/navigation';
import { useCompanyBalance, useCompanyFutureBalance } from '@/journeys/balances';
import { useOpener } from '@/journeys/entries';
import { BalancePanel } from './BalancePanel';

export function HomeBalancePJ({ navigation }: { navigation: Navigation }) {
  const balance = useCompanyBalance();
  const future = useCompanyFutureBalance();
  const openFutureBalancePJ = useOpener({ type: NavigationTypes.SCREEN, target: 'FutureBalancePJScreen' }, navigation);
  return (
    <BalancePanel
      label="Saldo disponível"
      balance={balance}
      future={future}
      futureLabel="Lançamentos Futuros"
      onPressFuture={openFutureBalancePJ && (() => openFutureBalancePJ())}
    />
  );
}
