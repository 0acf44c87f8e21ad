import { DateUtil, daysLate } from '@/core/date';
import { optional } from '@/core/query';
import { isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import { findInstalments, findInstalmentsNC, findLoans, type Loan } from './operations';

/** Placeholder for the card that offers a new loan. */
export const NEW_LOAN = 'OP-NEW-LOAN';

async function countOverdue({ numeroContratoOperacao, indicadorProposta }: Loan): Promise<number> {
  if (isYes(indicadorProposta)) return 0;
  const find = KovUser.isNaoCorrentista() ? findInstalmentsNC : findInstalments;
  const { listaParcela = [] } = (await optional(find({ numeroContratoOperacao }))) ?? {};
  const today = KovUser.serverNow();
  return listaParcela.filter(({ dataVencimentoParcela: due }) => due && daysLate(DateUtil.newDate(due), today) > 0).length;
}

/** The customer's loans with the number of overdue instalments. Those that have most of them come first. */
export async function loadLoans() {
  const { operacoes, limites } = await findLoans();
  const listed = operacoes?.listaOperacao ?? [];
  const loans = await Promise.all(listed.map(async (loan) => ({ ...loan, overdue: await countOverdue(loan) })));
  return { loans: loans.sort((one, other) => other.overdue - one.overdue), limit: limites?.valorLimiteDisponivel };
}
export type Loans = Awaited<ReturnType<typeof loadLoans>>;
export type ListedLoan = Loans['loans'][number];

/** The loans, plus an offer if the bank would lend money or there is no loan yet. */
export const cardsOf = ({ loans, limit }: Loans): (ListedLoan | typeof NEW_LOAN)[] =>
  !loans.length || limit !== 0 ? [...loans, NEW_LOAN] : loans;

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
