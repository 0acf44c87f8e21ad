import { useMemo } from 'react';
import { useAnswer } from '@/core/query';
import { KovUser } from '@/core/user';
import { groupBalances } from '@/journeys/balances/group';
import { companyAmount, loadBalances } from '@/journeys/balances/loadBalances';
import { findCompanyFutureBalance } from '@/journeys/balances/operations';
import { shownRules } from '@/journeys/balances/rules';
import { overdraftUse } from './overdraft';

/** The balances of a person. All screens share them. `data` is null if the bank hasn't sent any. */
export function useBalances() {
  const { data, ...query } = useAnswer(loadBalances);
  const { list } = shownRules();
  const grouped = useMemo(() => data && groupBalances(data, list, KovUser.isContaPoupanca()), [data, list]);
  return {
    ...query,
    data: grouped,
    overdraft: overdraftUse(data, grouped?.availableBalanceShownOnHome),
  };
}

/** A company's balance in cents. `data` is null if the bank hasn't sent one. */
export function useCompanyBalance() {
  const { data, ...query } = useAnswer(loadBalances);
  const amount = data && companyAmount(data);
  return { ...query, data: amount, overdraft: overdraftUse(data, amount) };
}

/** The sum of a company's scheduled entries. */
export const useCompanyFutureBalance = () =>
  useAnswer(findCompanyFutureBalance, undefined, { select: ({ servicoSaldo }) => companyAmount(servicoSaldo) });
