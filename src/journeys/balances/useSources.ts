import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { groupBalances, type ShownRule } from './group';
import { findBalances, findCompanyBalance } from './operations';
import { shownRules } from './rules';
import { type BalanceGroup, type BalanceRecord, BalanceTypeConstants } from './types';
import { balances, companyAmount, readBalances } from './useBalances';

/** An account that a payment can be taken from. */
export interface MoneySource {
  /** "Conta corrente" */
  name: string;
  /** In cents, as the home shows it. Absent while nobody knows. */
  balance?: number;
  /** Of a savings account beside the one in use. */
  variation?: string;
}

const sources = {
  queryKey: [...balances.queryKey, 'sources'],
  staleTime: balances.staleTime,
  queryFn: async () => readBalances(await (KovUser.isPJ() ? findCompanyBalance() : findBalances())),
  // Until it is answered, what the home shows will do.
  placeholderData: () => queryClient.getQueryData<BalanceRecord | null>(balances.queryKey),
};

/** From where the customer can pay: the account in use first. It is there at once, its balance follows. */
export function useSources(): MoneySource[] {
  const { data } = useQuery(sources, queryClient);
  const { list } = shownRules();
  if (KovUser.isPJ()) return [{ name: 'Conta corrente', balance: companyAmount(data) ?? undefined }];
  return personalSources(data?.gruposSaldos, list, KovUser.isContaPoupanca());
}

function personalSources(groups: BalanceGroup[] | undefined, rules: ShownRule[], isSavings: boolean): MoneySource[] {
  const balance = groups && groupBalances(groups, rules, isSavings).availableBalanceShownOnHome;
  const own = { name: isSavings ? 'Poupança' : 'Conta corrente', balance };
  if (isSavings || !groups) return [own];
  const savings = groups
    .filter(({ codigoTipo }) => codigoTipo === BalanceTypeConstants.poupanca.tipo)
    .flatMap(({ saldos }) => saldos ?? []);
  return [
    own,
    ...savings.map(({ codigo, valor = '0' }) => ({ name: 'Poupança', variation: codigo, balance: Money.cents(valor) })),
  ];
}
