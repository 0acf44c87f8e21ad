import { Money } from '@/core/text';
import { entriesOf } from './group';
import { type BalanceRecord, BalanceTypeConstants } from './types';

/** How far an account stands in its overdraft. Amounts are in cents. */
export interface OverdraftUse {
  days: number;
  used: number;
  /** Absent when the bank has told none. */
  limit?: number;
}

/** Nothing unless the balance is below zero and the bank has begun to count the days. */
export function overdraftUse(record: BalanceRecord | null | undefined, balance?: number | null): OverdraftUse | undefined {
  const days = record?.quantidadeDiasUsoLimite ?? 0;
  if (!balance || balance > 0 || days <= 0) return undefined;
  const overdraft = entriesOf(record?.gruposSaldos ?? []).find(({ tipo }) => tipo === BalanceTypeConstants.chequeEspecial.tipo);
  const limit = overdraft?.valorDisponivel;
  return { days, used: -balance, limit: limit === undefined ? undefined : Money.cents(limit) };
}

/** 0 to 100: interest can take an account beyond its limit. */
export const usedPercentage = (used: number, limit: number) => (used < limit ? (100 * used) / limit : 100);
