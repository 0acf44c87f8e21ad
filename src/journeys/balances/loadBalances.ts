import { type AccountRecord, KovAccountType } from '@/core/accounts';
import { prefetchAnswer, useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { requestFinancialDate } from './financial-month';
import { futureBalance } from './future';
import { accountIn, tellsBalances } from './group';
import { findFutureEntries, requestBalance } from './operations';
import { type BalanceAnswer, type BalanceEntry, type BalanceRecord, BalanceTypeConstants } from './types';

/** Whether the answer contains balances. Ordinary accounts must have one, other customers may have none. */
export function isBalanceResponseValid(answer: BalanceAnswer | undefined, account: AccountRecord | undefined): boolean {
  if (!answer?.servicoSaldo || !account) return false;
  if (account.accountType !== KovAccountType.PADRAO) return true;
  const { gruposSaldos } = answer.servicoSaldo;
  return Array.isArray(gruposSaldos) && gruposSaldos.some((group) => group?.codigoTipo === BalanceTypeConstants.saldoCC.tipo);
}

/** Null if there are no balances, because a query must not return undefined. */
export function readBalances(answer: BalanceAnswer): BalanceRecord | null {
  const record = inGroups(answer.servicoSaldo);
  const hasBalances = KovUser.isPJ() ? Boolean(record?.gruposSaldos?.length) : isBalanceResponseValid(answer, KovUser.account);
  const groups = record?.gruposSaldos ?? [];
  return hasBalances && (groups.length === 0 || tellsBalances(groups)) ? record : null;
}

/** A company's balance may come alone. Screens that list all balances then show it as that of the account. */
function inGroups(record: BalanceRecord | null = null): BalanceRecord | null {
  if (!record?.saldo || record.gruposSaldos?.length) return record;
  const { tipo } = BalanceTypeConstants.saldoCC;
  const account: BalanceEntry = { tipo, nomeItem: 'Conta corrente', valor: record.saldo };
  return { ...record, gruposSaldos: [{ codigoTipo: tipo, saldos: [account] }] };
}

/** Null if the bank sends nothing, or words such as “Indisponível”. */
const amountOf = (text?: string) => (text ? (Money.cents(text) ?? null) : null);

/** Depending on the service, a company's balance comes alone or in a group, like that of a person. */
export const companyAmount = (record?: BalanceRecord | null) => amountOf(record?.saldo || accountIn(record?.gruposSaldos)?.valor);

export const loadBalances = async () => readBalances(await requestBalance());

const findFutureBalance = async () => {
  const [until, entries] = await Promise.all([requestFinancialDate(), findFutureEntries()]);
  return { until, amount: futureBalance(entries, until) };
};

/** How much the scheduled entries will change the balance before the customer's month ends. */
export const useFutureBalance = () => useAnswer(findFutureBalance);

/** Loads what the home shows first. Customers with only a card have no balance. */
export async function prepareBalance(): Promise<void> {
  if (KovUser.isNaoCorrentista()) return;
  await Promise.all([prefetchAnswer(loadBalances), KovUser.isPJ() || prefetchAnswer(findFutureBalance)]);
}
