import { KovError, missingAccess, needsRelease } from '@/core/errors';
import { CaptchaRefused } from './captcha';

/**
 * Whether the bank has answered a question with a refusal. Asking again would only bring the same answer, so the customer should
 * read the bank's own words and not be told to try again. If only a new login or the release of the phone is missing, the bank
 * hasn't even looked at the question.
 */
export const isRefusedQuestion = (failure: Error) =>
  failure instanceof KovError &&
  Boolean(failure.nothingDone || failure.mayRepeat) &&
  !(failure instanceof CaptchaRefused) &&
  !missingAccess(failure);

/** Whether the bank has answered at all. For what customers can also do after a refusal, but not while nothing is known. */
export const hasAnswered = ({ data, error }: { data?: unknown; error: Error | null }) =>
  data !== undefined || (error !== null && isRefusedQuestion(error));

/**
 * For what customers can go on without if the bank refuses it, mostly because there is nothing to tell: `orNone(listCards(), () => [])`.
 * An outage isn't a refusal (its status is 5xx), so it remains a failure, and nobody reads that there is none. So do refusals that only
 * hold until the customer logs in again or releases the phone.
 */
export const orNone = <A, B>(answer: Promise<A>, instead: (refusal: Error) => B): Promise<A | B> =>
  answer.catch((failure) => {
    const needsAccess = failure.code === KovError.ERROR_CODES.UNAUTHORIZED || needsRelease(failure);
    if (needsAccess || !isRefusedQuestion(failure)) throw failure;
    return instead(failure);
  });
