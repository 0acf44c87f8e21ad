import { Money } from '@/core/text';
import type { Renewable } from './operations';

/** In cents. On a payroll both begin at the free margin. */
export function totalsOf(chosen: Renewable[], valorMargemConsignavel = 0) {
  const sum = (name: 'valorSaldoDevedor' | 'valorParcela') =>
    chosen.reduce((total, operation) => total + Money.cents(operation[name]), Money.cents(valorMargemConsignavel));
  return { balanceSum: sum('valorSaldoDevedor'), installmentsSum: sum('valorParcela') };
}

/** What the new loan has to settle, in cents. */
export const debtOfAll = (chosen: Renewable[]) => totalsOf(chosen).balanceSum;
