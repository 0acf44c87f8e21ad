import { findStandings } from '../list/LoanCard';
import { findLoans } from './operations';

/** Placeholder for the card that offers a new loan. */
export const NEW_LOAN = 'OP-NEW-LOAN';

export async function loadLoans() {
  const { operacoes, limites } = await findLoans();
  return { loans: await findStandings(operacoes?.listaOperacao ?? []), limit: limites?.valorLimiteDisponivel };
}
export type Loans = Awaited<ReturnType<typeof loadLoans>>;

/** The loans, plus an offer if the bank would lend money or there is no loan yet. */
export const cardsOf = ({ loans, limit }: Loans): (Loans['loans'][number] | typeof NEW_LOAN)[] =>
  !loans.length || limit !== 0 ? [...loans, NEW_LOAN] : loans;
