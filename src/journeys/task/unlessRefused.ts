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
