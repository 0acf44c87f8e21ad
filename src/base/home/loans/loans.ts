import type { Loan, Loans } from './operations';

/** Stands in the row of loans for the one that could be taken. */
export const NEW_LOAN = 'OP-NEW-LOAN';

/** The customer's loans, and a new one where the bank would lend or where there is none yet. */
export function cardsOf({ operacoes, limites }: Loans): (Loan | typeof NEW_LOAN)[] {
  const loans = operacoes?.listaOperacao ?? [];
  const offersNew = !loans.length || limites?.valorLimiteDisponivel !== 0;
  return offersNew ? [...loans, NEW_LOAN] : loans;
}

/** What the loan's own screen receives. */
export const detailsOf = (loan: Loan) => ({
  numberOperation: loan.numeroContratoOperacao,
  creditAmout: loan.valorTotalFinanciadoContrato,
  parcels: loan.quantidadeParcelaContrato,
  creditLine: loan.textoLinhaCredito,
  creditLineCode: loan.codigoLinhaCredito,
  proposedIndicator: loan.indicadorProposta,
  operationDocNumber: loan.numeroDocumentoOperacao,
});
