import { KovError } from '@/core/errors';
import { pixProfile } from '../../shared/profile';
import { RequestType } from '../../shared/tables';
import { consultPayment } from '../consult';
import { cardProblem } from '../credit/card/cards';
import { canChangeAmount, decide, isTooLate, type PixDraft, problemOf, termsOf, withFittingCredit } from '../draft';
import { priceFor } from '../payee/decode';
import { findAgain } from '../payee/known/findAgain';
import { tooLateText } from './contents';

/** The price of a charge with a due date depends on the day of the payment. */
export async function priceOn(draft: PixDraft): Promise<PixDraft> {
  const { code, date } = draft;
  if (code?.request !== RequestType.WITH_DUE_DATE) return draft;
  const price = await priceFor(date, code);
  // If the charge lets customers choose the amount, they pay what they have typed. The suggested price follows the date.
  const isTyped = canChangeAmount(draft) && draft.amount > 0 && draft.amount !== code.price;
  const priced = decide(draft, isTyped ? { code: price.code } : price);
  // The older services don't accept an identifier that was reserved earlier.
  return pixProfile().hasOlderServices ? { ...priced, endToEndId: undefined } : priced;
}

/** If another area passed a key without looking it up, check that it still belongs to the person who is displayed. */
async function withLookUp(draft: PixDraft): Promise<PixDraft> {
  const { payee, code, safeMode } = draft;
  if (code || !payee.key || payee.token) return draft;
  return { ...draft, payee: (await findAgain(payee, { safeMode })).payee };
}

/** Prepares the payment for its summary: calculates the amount for the date, and lets the bank check it. */
export async function prepare(wanted: PixDraft): Promise<PixDraft> {
  const draft = withFittingCredit(wanted);
  const problem = problemOf(draft) ?? cardProblem(draft) ?? (isTooLate(draft) ? tooLateText(draft) : undefined);
  if (problem) throw new KovError(problem);
  if (draft.consult?.terms === termsOf(draft)) return draft;
  const priced = await priceOn(await withLookUp(draft));
  const consult = await consultPayment(priced);
  return { ...priced, consult, endToEndId: consult.endToEndId };
}
