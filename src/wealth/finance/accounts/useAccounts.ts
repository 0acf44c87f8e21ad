/*
 * Loads own and linked accounts and converts them to `BankAccount`, so that screens needn't know
 * the answers' shapes.
 */
import { useAnswer } from '@/core/query';
import { readLinkedAccount, readOwnAccount } from './account';
import { fetchLinkedAccounts, fetchOpbBalances, fetchOwnAccounts, getOpbBalancesParams } from './operations';

export const useOwnAccounts = (enabled = true) =>
  useAnswer(fetchOwnAccounts, undefined, { enabled, select: ({ data = [] }) => data.map(readOwnAccount) });

/** The accounts appear at once, and their balances when the other banks have answered. */
export function useLinkedAccounts() {
  const query = useAnswer(fetchLinkedAccounts, undefined, { select: ({ listaConta = [] }) => listaConta });
  const params = getOpbBalancesParams(query.data ?? []);
  const balances = useAnswer(fetchOpbBalances, params, {
    enabled: params.quantidadeListaConta > 0,
    select: ({ listaConta = [] }) => listaConta,
  });
  // After an error, the empty list makes every balance "unknown". With undefined, they would stay
  // at "loading". A failed reload also hides balances that arrived earlier.
  return {
    ...query,
    data: query.data?.map((account) => readLinkedAccount(account, (balances.error ?? balances.reloadError) ? [] : balances.data)),
  };
}
