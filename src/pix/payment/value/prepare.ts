import { DateUtil } from '@/core/date';
import { KovError } from '@/core/errors';
import { DATES, RequestType } from '../../shared/tables';
import { consultPayment } from '../consult';
import { cardProblem } from '../credit/card/cards';
import { decide, type PixDraft, problemOf } from '../draft';
import { priceFor } from '../payee/decode';

/** A charge with a due date costs another amount on another day. */
export async function priceOn(draft: PixDraft): Promise<PixDraft> {
  const { code, date } = draft;
  if (code?.request !== RequestType.WITH_DUE_DATE) return draft;
  return decide(draft, await priceFor(date, code));
}

/** Makes the payment ready to be confirmed: its amount for the day, and the bank's word on it. */
export async function prepare(draft: PixDraft): Promise<PixDraft> {
  const { code, date } = draft;
  const problem = problemOf(draft) ?? cardProblem(draft);
  if (problem) throw new KovError(problem);
  if (code?.lastDay && DateUtil.isAfter(date, code.lastDay, DATES.DATE)) {
    throw new KovError(`Esta cobrança podia ser paga até ${code.lastDay}. Peça outra a quem vai receber.`);
  }
  if (draft.consult) return draft;
  const priced = await priceOn(draft);
  const consult = await consultPayment(priced);
  return { ...priced, consult, endToEndId: consult.endToEndId };
}
