import { DateUtil, daysLate } from '@/core/date';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import type { LoanExtract, Parcel } from './operations';

/** What it costs to pay off the whole loan today. */
export const debtOf = ({ listaParcela = [] }: Partial<LoanExtract>) =>
  Money.sum(listaParcela.map(({ valorParcelaAtualizado }) => Money.cents(valorParcelaAtualizado)));

/** Whether an instalment should have been paid by now. The bank only tells account holders the due dates. */
export const isLate = ({ dataVencimentoParcela: due }: Parcel, today = KovUser.serverNow()) =>
  due !== undefined && daysLate(DateUtil.newDate(due), today) > 0;

/** How far a loan has been repaid. Everything follows from its unpaid instalments. */
export function standingOf(extract: LoanExtract, today = KovUser.serverNow()) {
  const { listaParcela: open = [], quantidadePlacaContrato: count } = extract;
  const late = open.filter((parcel) => isLate(parcel, today)).length;
  return { debt: debtOf(extract), count, paid: count - open.length, late, next: open.at(0) };
}
