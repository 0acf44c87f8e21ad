import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { type AccountRecord, KovAccountType } from '@/core/accounts';
import { JUST_NOW, queryClient, TELLS_MONEY } from '@/core/query';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { requestFinancialDate } from './financial-month';
import { futureBalance } from './future';
import { groupBalances } from './group';
import { findCompanyFutureBalance, findFutureEntries, requestBalance } from './operations';
import { overdraftUse } from './overdraft';
import { shownRules } from './rules';
import { type BalanceAnswer, type BalanceRecord, BalanceTypeConstants } from './types';

/** An ordinary account always has a balance of its own; whoever else banks here may have none. */
export function isBalanceResponseValid(answer: BalanceAnswer | undefined, account: AccountRecord | undefined): boolean {
  if (!answer?.servicoSaldo || !account) return false;
  if (account.accountType !== KovAccountType.PADRAO) return true;
  const { gruposSaldos } = answer.servicoSaldo;
  return Array.isArray(gruposSaldos) && gruposSaldos.some((group) => group?.codigoTipo === BalanceTypeConstants.saldoCC.tipo);
}

/** Null when the answer tells no balances: the query layer wants a value also for "nothing". */
export const readBalances = (answer: BalanceAnswer): BalanceRecord | null =>
  KovUser.isPJ() || isBalanceResponseValid(answer, KovUser.account) ? (answer.servicoSaldo ?? null) : null;

/** In cents. */
export const companyAmount = (record?: BalanceRecord | null) => (record?.saldo ? Money.cents(record.saldo) : null);

export const balances = {
  queryKey: ['balances'],
  meta: TELLS_MONEY,
  staleTime: JUST_NOW,
  queryFn: async () => readBalances(await requestBalance()),
};

/** A person's balances, the same for every screen. `data` is null when the bank has told none. */
export function useBalances() {
  const { data, ...query } = useQuery(balances, queryClient);
  const { list } = shownRules();
  const grouped = useMemo(() => data && groupBalances(data.gruposSaldos ?? [], list, KovUser.isContaPoupanca()), [data, list]);
  return {
    ...query,
    data: grouped,
    overdraft: overdraftUse(data, grouped?.availableBalanceShownOnHome),
    currency: data?.simboloMoeda,
  };
}

export const refreshBalances = () => queryClient.invalidateQueries({ queryKey: balances.queryKey });

/** Also takes what is shown off the screens until the new answer is there. */
export const cleanBalanceData = () => queryClient.resetQueries({ queryKey: balances.queryKey });

const future = {
  queryKey: ['balances', 'future'],
  meta: TELLS_MONEY,
  staleTime: JUST_NOW,
  async queryFn() {
    const [until, answer] = await Promise.all([requestFinancialDate(), findFutureEntries()]);
    return until ? { until, amount: futureBalance(answer.lancamentosfuturosreact?.lancamentosFuturos ?? [], until) } : null;
  },
};

/** What the scheduled entries change until the customer's month ends. */
export const useFutureBalance = () => useQuery(future, queryClient);

/** A company's balance, in cents. `data` is null when the bank has told none. */
export function useCompanyBalance() {
  const { data, ...query } = useQuery(balances, queryClient);
  const amount = data && companyAmount(data);
  return { ...query, data: amount, overdraft: overdraftUse(data, amount) };
}

/** Asks for what the home first shows of the account in use. Who has only a card has no balance. */
export async function prepareBalance(): Promise<void> {
  if (KovUser.isNaoCorrentista()) return;
  await Promise.all([queryClient.prefetchQuery(balances), KovUser.isPJ() || queryClient.prefetchQuery(future)]);
}

/** What the company's scheduled entries add up to. */
export const useCompanyFutureBalance = () =>
  useQuery(
    {
      queryKey: ['balances', 'company future'],
      meta: TELLS_MONEY,
      queryFn: async () => companyAmount((await findCompanyFutureBalance()).servicoSaldo),
    },
    queryClient,
  );
