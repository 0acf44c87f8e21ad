import { daysLate } from '@/core/date';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { readDay } from '../shared/format';
import type { LoanExtract, Parcel } from './operations';

/** What it costs to pay off the whole loan today. */
export const debtOf = ({ listaParcela = [] }: Partial<LoanExtract>) =>
  Money.sum(listaParcela.map(({ valorParcelaAtualizado }) => Money.cents(valorParcelaAtualizado)));

/** How far a loan has been repaid. Everything follows from its unpaid instalments. */
export function standingOf(extract: LoanExtract, today = KovUser.serverNow()) {
  const { listaParcela: open = [], quantidadePlacaContrato: count } = extract;
  const isLate = ({ dataVencimentoParcela: due }: Parcel) => due !== undefined && daysLate(readDay(due), today) > 0;
  return { debt: debtOf(extract), count, paid: count - open.length, late: open.filter(isLate).length, next: open.at(0) };
}
