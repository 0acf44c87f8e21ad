import { type Cents, Money } from '@/core/text';
import { entriesOf } from './group';
import { type BalanceRecord, BalanceTypeConstants } from './types';

/** How much an account uses its overdraft. Amounts are in cents. */
export interface OverdraftUse {
  days: number;
  used: Cents<string>;
  /** Absent if the bank doesn't say. */
  limit?: Cents<string>;
}

/** Undefined unless the balance is negative and the bank has started to count the days. */
export function overdraftUse(record: BalanceRecord | null | undefined, balance?: Cents<string> | null): OverdraftUse | undefined {
  const days = record?.quantidadeDiasUsoLimite ?? 0;
  if (!balance || balance > 0 || days <= 0) return undefined;
  const overdraft = entriesOf(record?.gruposSaldos ?? []).find(({ tipo }) => tipo === BalanceTypeConstants.chequeEspecial.tipo);
  const limit = overdraft?.valorDisponivel;
  return { days, used: Money.minus(0, balance), limit: Money.cents(limit) };
}

/** At most 100, although interest can take an account beyond its limit. */
export const usedPercentage = (used: number, limit: number) => (used < limit ? (100 * used) / limit : 100);
