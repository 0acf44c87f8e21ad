/*
 * Decides whether a payment must be looked up before it can be shown, and turns the answer into a
 * draft. The caller's parameters become a draft as well, and the two are merged.
 */
import { FeatureFlag } from '@/core/features';
import { FEATURE_FLAG, PAYMENT_ORIGIN } from '../../shared/tables';
import { decide, type PixDraft } from '../draft';
import { draftOfParameters } from '../parameters/draftOfParameters';
import type { PaymentParameters } from '../parameters/PaymentParameters';
import { consultIdentifier } from '../payee/consultIdentifier';

/** Whether the payment has only a key or code, which must be looked up. */
export const isOnlyNamed = ({ paymentIdentifier, bacenIdentifier, branch }: PaymentParameters): boolean =>
  Boolean(paymentIdentifier) && !(FeatureFlag.getFeatureValue(FEATURE_FLAG.PIX_EXTERNAL_PAYMENT) && (bacenIdentifier || branch));

/** The bank's data has priority over the caller's. */
export async function findNamedPayment(params: PaymentParameters): Promise<PixDraft> {
  const { paymentIdentifier = '', paymentOrigin = PAYMENT_ORIGIN.KEY, safeMode } = params;
  const found = await consultIdentifier(paymentIdentifier, paymentOrigin, { safeMode });
  const given = draftOfParameters(params);
  // The caller can fix the amount only if the lookup found no code.
  const isAmountFixed = given.isAmountFixed && !found.code;
  // An amount of 0 from the lookup counts as missing, so the caller's amount is used. Comment and
  // date come from the caller.
  return decide(
    { ...given, ...found, isAmountFixed },
    { amount: found.amount || given.amount, comment: given.comment, date: given.date },
  );
}
