import { type Cents, Money } from '@/core/text';
import { type BalanceRecord, BalanceTypeConstants } from '@/journeys/balances';
import { accountIn, entriesOf } from '@/journeys/balances/group';

/** How much an account uses its overdraft. Amounts are in cents. */
export interface OverdraftUse {
  /** Absent if the bank doesn't say. */
  days?: number;
  used: Cents<string>;
  /** Absent if the bank doesn't say. */
  limit?: Cents<string>;
}

/**
 * Undefined unless the shown balance is negative and the bank has started to count the days. If it doesn't send their number, the
 * account's own balance decides. The shown balance can include investments, but only the account itself uses the overdraft.
 */
export function overdraftUse(record: BalanceRecord | null | undefined, shown?: Cents<string> | null): OverdraftUse | undefined {
  const days = record?.quantidadeDiasUsoLimite;
  if (!record || !shown || shown > 0 || (days !== undefined && days <= 0)) return undefined;
  const account = accountIn(record.gruposSaldos);
  const overdraft = entriesOf(record.gruposSaldos ?? []).find(({ tipo }) => tipo === BalanceTypeConstants.chequeEspecial.tipo);
  const balance: Cents<string> = account?.valor === undefined ? shown : Money.cents(account.valor);
  if (days === undefined && !(overdraft && balance < 0)) return undefined;
  return { days, used: Money.minus(0, balance), limit: Money.cents(overdraft?.valorDisponivel) };
}

/** At most 100, although interest can take an account beyond its limit. */
export const usedPercentage = (used: number, limit: number) => (used < limit ? (100 * used) / limit : 100);
