/*
 * Loads the loans and the limit for the list, chooses which loans a customer sees, and turns a
 * loan into the parameters of its details page. The list is required, while a limit that can't be
 * loaded is let through.
 */
import { optional } from '@/core/query';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import {
  type CreditOperation,
  type CreditOperations,
  hasEnded,
  type Loan,
  listCreditOperations,
} from '../../contracts/operations';
import type { Tracked } from '../../shared/events';
import { loadLimit } from '../operations';

export function filtrarEstadosOpValidos({ listaOperacao }: CreditOperations): CreditOperations {
  // A missing list stays undefined, and so does its count; loansOf then falls back to its empty
  // default.
  const kept = listaOperacao?.filter((each) => !hasEnded(each));
  return { listaOperacao: kept, quantidadeOperacao: kept?.length };
}

/** Customers without an account also see loans that have ended. */
export function loansOf(record: CreditOperations, isHolder: boolean): CreditOperation[] {
  const { quantidadeOperacao, listaOperacao = [] } = isHolder ? filtrarEstadosOpValidos(record) : record;
  // A count of 0 wins over a list with entries, while a missing count lets the list through.
  return quantidadeOperacao === 0 ? [] : listaOperacao;
}

export async function loadData() {
  const [record, loanLimit] = await Promise.all([listCreditOperations(), optional(loadLimit())]);
  return { loans: loansOf(record, !KovUser.isNaoCorrentista()), limit: Money.cents(loanLimit?.valorLimiteDisponivel) };
}

/** The parameters of "LoanDetails". */
export const detailsOf = (loan: Loan) => ({
  numberOperation: loan.numeroContratoOperacao,
  creditAmout: loan.valorTotalFinanciadoContrato,
  parcels: loan.quantidadeParcelaContrato,
  creditLine: loan.textoLinhaCredito,
  creditLineCode: loan.codigoLinhaCredito,
  proposedIndicator: loan.indicadorProposta,
  operationDocNumber: loan.numeroDocumentoOperacao,
});
export type LoanParams = ReturnType<typeof detailsOf> & Partial<Tracked>;
