import { KovError } from '@/core/errors';
import { isRefusedQuestion } from './uncertain';

const UNRELEASED = /sem privil[ée]gio para acessar o recurso/i;

/** Whether the bank has refused something because the customer has to release this phone first. */
export const needsRelease = ({ message = '', title = message }: Partial<KovError>) => UNRELEASED.test(title);

/**
 * For questions that the bank may refuse when there is nothing to tell. Other failures don't say that, so they remain failures. So
 * does a refusal that only means that the customer has to log in again or release the phone.
 */
export const unlessRefused = <A, B>(answer: Promise<A>, instead: (refusal: Error) => B): Promise<A | B> =>
  answer.catch((failure) => {
    const needsAccess = failure.code === KovError.ERROR_CODES.UNAUTHORIZED || needsRelease(failure);
    if (needsAccess || !isRefusedQuestion(failure)) throw failure;
    return instead(failure);
  });

/** The bank's own words for a refusal that will soon be over. */
const ONLY_NOW = /manutenção|fora do ar|instabilidade|temporariamente|(serviço|sistema) indisponível|mais tarde/i;

/**
 * The same where customers then read that they have none, or are offered a first one. They may well have some if the bank only
 * refuses for the moment, for example during maintenance, so that remains a failure.
 */
export const orNone = <A, B>(answer: Promise<A>, none: () => B): Promise<A | B> =>
  unlessRefused(answer, (refusal: Partial<KovError>) => {
    if (ONLY_NOW.test(`${refusal.bankText} ${refusal.subject}`)) throw refusal;
    return none();
  });
