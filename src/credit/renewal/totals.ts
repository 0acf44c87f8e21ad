import { Money } from '@/core/text';
import type { Renewable } from './operations';

export const instalmentOf = (loan: Renewable) =>
  Money.cents('valorPrestacaoRenegociado' in loan ? loan.valorPrestacaoRenegociado : loan.valorParcela);

/** What is left to pay. */
export const balanceOf = (loan: Renewable) =>
  Money.cents('valorRenegociadoRenegociado' in loan ? loan.valorRenegociadoRenegociado : loan.valorSaldoDevedor);

/** For payroll loans, the free margin is added to both sums. */
export function totalsOf(chosen: Renewable[], valorMargemConsignavel = 0) {
  const margin = Money.cents(valorMargemConsignavel);
  return {
    balanceSum: Money.sum([margin, ...chosen.map(balanceOf)]),
    installmentsSum: Money.sum([margin, ...chosen.map(instalmentOf)]),
  };
}

/** The amount that the new loan has to pay off. */
export const debtOfAll = (chosen: Renewable[]) => totalsOf(chosen).balanceSum;
