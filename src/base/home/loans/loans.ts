import type { Loan, Loans } from './operations';

/** Placeholder for the card that offers a new loan. */
export const NEW_LOAN = 'OP-NEW-LOAN';

/** The customer's loans, plus an offer if the bank would lend money or there is no loan yet. */
export function cardsOf({ operacoes, limites }: Loans): (Loan | typeof NEW_LOAN)[] {
  const loans = operacoes?.listaOperacao ?? [];
  const offersNew = !loans.length || limites?.valorLimiteDisponivel !== 0;
  return offersNew ? [...loans, NEW_LOAN] : loans;
}

/** Parameters of the loan's detail screen. */
export const detailsOf = (loan: Loan) => ({
  numberOperation: loan.numeroContratoOperacao,
  creditAmout: loan.valorTotalFinanciadoContrato,
  parcels: loan.quantidadeParcelaContrato,
  creditLine: loan.textoLinhaCredito,
  creditLineCode: loan.codigoLinhaCredito,
  proposedIndicator: loan.indicadorProposta,
  operationDocNumber: loan.numeroDocumentoOperacao,
});
