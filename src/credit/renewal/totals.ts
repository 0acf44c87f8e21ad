import { Money } from '@/core/text';
import type { Renewable } from './operations';

/** In cents. For payroll loans, the free margin is added to both sums. */
export function totalsOf(chosen: Renewable[], valorMargemConsignavel = 0) {
  const sum = (name: 'valorSaldoDevedor' | 'valorParcela') =>
    chosen.reduce((total, operation) => Money.sum([total, Money.cents(operation[name])]), Money.cents(valorMargemConsignavel));
  return { balanceSum: sum('valorSaldoDevedor'), installmentsSum: sum('valorParcela') };
}

/** The amount that the new loan has to pay off, in cents. */
export const debtOfAll = (chosen: Renewable[]) => totalsOf(chosen).balanceSum;
