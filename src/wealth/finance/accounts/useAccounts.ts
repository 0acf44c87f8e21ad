import { useFigures } from '../shared/cache';
import { readLinkedAccount, readOwnAccount } from './account';
import { fetchLinkedAccounts, fetchOpbBalances, fetchOwnAccounts, getOpbBalancesParams } from './operations';

export const useOwnAccounts = (enabled = true) =>
  useFigures('own accounts', [], async () => ((await fetchOwnAccounts()).data ?? []).map(readOwnAccount), enabled);

/** The accounts appear at once, and their balances when the other banks have answered. */
export function useLinkedAccounts() {
  const query = useFigures('linked accounts', [], async () => (await fetchLinkedAccounts()).listaConta ?? []);
  const params = getOpbBalancesParams(query.data ?? []);
  const load = async () => (await fetchOpbBalances(params)).listaConta ?? [];
  const balances = useFigures('linked balances', [params], load, params.quantidadeListaConta > 0);
  return { ...query, data: query.data?.map((account) => readLinkedAccount(account, balances.isError ? [] : balances.data)) };
}
