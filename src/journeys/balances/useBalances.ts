import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { type AccountRecord, KovAccountType } from '@/core/accounts';
import { queryClient } from '@/core/query';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { requestFinancialDate } from './financial-month';
import { futureBalance } from './future';
import { groupBalances } from './group';
import { findBalances, findCompanyBalance, findCompanyFutureBalance, findFutureEntries } from './operations';
import { shownRules } from './rules';
import { type BalanceAnswer, BalanceTypeConstants } from './types';

/** An ordinary account always has a balance of its own; whoever else banks here may have none. */
export function isBalanceResponseValid(answer: BalanceAnswer | undefined, account: AccountRecord | undefined): boolean {
  if (!answer?.servicoSaldo || !account) return false;
  if (account.accountType !== KovAccountType.PADRAO) return true;
  const { gruposSaldos } = answer.servicoSaldo;
  return gruposSaldos?.some(({ codigoTipo }) => codigoTipo === BalanceTypeConstants.saldoCC.tipo) === true;
}

/** Whoever shows a balance soon after another needn't ask again. */
const JUST_NOW = 3000;

export const balances = {
  queryKey: ['balances'],
  staleTime: JUST_NOW,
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
    currency: data?.simboloMoeda,
  };
}

export const refreshBalances = () => queryClient.invalidateQueries({ queryKey: balances.queryKey });

/** Also takes what is shown off the screens until the new answer is there. */
export const cleanBalanceData = () => queryClient.resetQueries({ queryKey: balances.queryKey });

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

type CompanyAnswer = Awaited<ReturnType<typeof findCompanyBalance>>;
const readCompany = ({ servicoSaldo }: CompanyAnswer) => (servicoSaldo?.saldo ? Money.cents(servicoSaldo.saldo) : null);

/** In cents. */
export const companyBalance = {
  queryKey: ['balances', 'company'],
  staleTime: JUST_NOW,
  queryFn: async () => readCompany(await findCompanyBalance()),
};
export const useCompanyBalance = () => useQuery(companyBalance, queryClient);

/** Asks for the balance of the account in use, for a screen that is about to show it. */
export function prepareBalance(): void {
  void (KovUser.isPJ() ? queryClient.prefetchQuery(companyBalance) : queryClient.prefetchQuery(balances));
}

/** What the company's scheduled entries add up to. */
export const useCompanyFutureBalance = () =>
  useQuery(
    { queryKey: ['balances', 'company future'], queryFn: async () => readCompany(await findCompanyFutureBalance()) },
    queryClient,
  );
