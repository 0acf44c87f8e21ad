import { KovError, missingAccess } from '@/core/errors';
import { CaptchaRefused } from './captcha';

/**
 * Whether the bank has answered a question with a refusal. Asking again would only bring the same answer, so the customer should
 * read the bank's own words and not be told to try again. If only a new login or the release of the phone is missing, the bank
 * hasn't even looked at the question.
 */
export const isRefusedQuestion = (failure: unknown) =>
  failure instanceof KovError &&
  Boolean(failure.nothingDone || failure.perhapsDone) &&
  !(failure instanceof CaptchaRefused) &&
  !missingAccess(failure);

/** Whether the bank has answered at all. For what customers can also do after a refusal, but not while nothing is known. */
export const hasAnswered = ({ data, error }: { data?: unknown; error: Error | null }) =>
  data !== undefined || isRefusedQuestion(error);
