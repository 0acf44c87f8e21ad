import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { type AccountRecord, KovAccountType } from '@/core/accounts';
import { queryClient } from '@/core/query';
import { KovUser } from '@/core/user';
import { requestFinancialDate } from './financial-month';
import { futureBalance } from './future';
import { groupBalances } from './group';
import { findBalances, findFutureEntries } from './operations';
import { shownRules } from './rules';
import { type BalanceAnswer, BalanceTypeConstants } from './types';

/** An ordinary account always has a balance of its own; whoever else banks here may have none. */
export function isBalanceResponseValid(answer: BalanceAnswer | undefined, account: AccountRecord | undefined): boolean {
  if (!answer?.servicoSaldo || !account) return false;
  if (account.accountType !== KovAccountType.PADRAO) return true;
  const { gruposSaldos } = answer.servicoSaldo;
  return gruposSaldos?.some(({ codigoTipo }) => codigoTipo === BalanceTypeConstants.saldoCC.tipo) === true;
}

const balances = {
  queryKey: ['balances'],
  async queryFn() {
    const answer = await findBalances();
    // The query layer wants a value also for "nothing".
    return isBalanceResponseValid(answer, KovUser.account) ? (answer.servicoSaldo ?? null) : null;
  },
};

/** A person's balances, the same for every screen. `data` is null when the bank has told none. */
export function useBalances() {
  const { data, ...query } = useQuery(balances, queryClient);
  const { list } = shownRules();
  const grouped = useMemo(() => data && groupBalances(data.gruposSaldos ?? [], list, KovUser.isContaPoupanca()), [data, list]);
  return {
    ...query,
    data: grouped,
    /** 0 while the account isn't in its overdraft. */
    overdraftNumberOfDays: data?.quantidadeDiasUsoLimite ?? 0,
  };
}

export const refreshBalances = () => queryClient.invalidateQueries({ queryKey: balances.queryKey });

/** What the scheduled entries change until the customer's month ends. */
export const useFutureBalance = () =>
  useQuery(
    {
      queryKey: ['balances', 'future'],
      async queryFn() {
        const [until, answer] = await Promise.all([requestFinancialDate(), findFutureEntries()]);
        return until ? { until, amount: futureBalance(answer.lancamentosfuturosreact?.lancamentosFuturos ?? [], until) } : null;
      },
    },
    queryClient,
  );
