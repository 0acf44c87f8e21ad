/*
 * Connects the company's two balance queries to the panel. Without press handlers, neither amount
 * can be opened.
 */
import { useCompanyBalance, useCompanyFutureBalance } from '@/journeys/balances';
import { BalancePanel } from './BalancePanel';

export function CompanyBalance() {
  const balance = useCompanyBalance();
  const future = useCompanyFutureBalance();
  return <BalancePanel label="Saldo disponível" balance={balance} future={future} futureLabel="Lançamentos Futuros" />;
}
