import { KovError } from '@/core/errors';
import { pixProfile } from '../../shared/profile';
import { RequestType } from '../../shared/tables';
import { consultPayment } from '../consult';
import { cardProblem } from '../credit/card/cards';
import { decide, isTooLate, type PixDraft, problemOf } from '../draft';
import { priceFor } from '../payee/decode';
import { findAgain } from '../payee/known/findAgain';
import { tooLateText } from './contents';

/** A charge with a due date costs another amount on another day. */
export async function priceOn(draft: PixDraft): Promise<PixDraft> {
  const { code, date } = draft;
  if (code?.request !== RequestType.WITH_DUE_DATE) return draft;
  const priced = decide(draft, await priceFor(date, code));
  // The older services take no identifier that was reserved before the pricing.
  return pixProfile().hasOlderServices ? { ...priced, endToEndId: undefined, consult: undefined } : priced;
}

/** A key that another area has only named is looked up first: it must still be of whom the customer sees. */
async function withLookUp(draft: PixDraft): Promise<PixDraft> {
  const { payee, code, safeMode } = draft;
  if (code || !payee.key || payee.token) return draft;
  return { ...draft, payee: (await findAgain(payee, { safeMode })).payee };
}

/** Makes the payment ready to be confirmed: its amount for the day, and the bank's word on it. */
export async function prepare(draft: PixDraft): Promise<PixDraft> {
  const problem = problemOf(draft) ?? cardProblem(draft) ?? (isTooLate(draft) ? tooLateText(draft) : undefined);
  if (problem) throw new KovError(problem);
  if (draft.consult) return draft;
  const priced = await priceOn(await withLookUp(draft));
  const consult = await consultPayment(priced);
  return { ...priced, consult, endToEndId: consult.endToEndId };
}
