import { KovError, missingAccess, needsRelease } from '@/core/errors';
import { withoutAccents } from '@/core/text';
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
 * For what customers can go on without if the bank refuses it, for whatever reason. Other failures remain failures. So do
 * refusals that only hold until the customer logs in again or releases the phone.
 */
export const unlessRefused = <A, B>(answer: Promise<A>, instead: (refusal: Error) => B): Promise<A | B> =>
  answer.catch((failure) => {
    const needsAccess = failure.code === KovError.ERROR_CODES.UNAUTHORIZED || needsRelease(failure);
    if (needsAccess || !isRefusedQuestion(failure)) throw failure;
    return instead(failure);
  });

/** The bank's own words for a refusal that will soon be over. Some systems write without accents. */
const ONLY_NOW = /manutencao|fora do ar|instabilidade|temporariamente|(servico|sistema) indisponivel|indisponivel no momento/i;
/** Other systems give this advice after every refusal, so it counts less than words that say that there is nothing. */
const LATER = /mais tarde/i;
const NOTHING = /nenhum|nao (ha|possui|tem|existe)|encontrad/i;

/**
 * For questions that the bank refuses if there is nothing to tell: `orNone(listCards(), () => [])`. Like `unlessRefused`, but
 * refusals that only hold for the moment, for example during maintenance, remain failures too.
 */
export const orNone = <A, B>(answer: Promise<A>, none: (refusal: Error) => B): Promise<A | B> =>
  unlessRefused(answer, (refusal: Error & Partial<KovError>) => {
    const told = withoutAccents(`${refusal.bankText} ${refusal.subject}`);
    if (ONLY_NOW.test(told) || (LATER.test(told) && !NOTHING.test(told))) throw refusal;
    return none(refusal);
  });
