import { isRefusal, KovError } from '@/core/errors';
import { CaptchaRefused } from './captcha';

/**
 * Whether the bank has answered a question with a refusal. Asking again would only bring the same answer, so the customer should
 * read the bank's own words and not be told to try again.
 */
export const isRefusedQuestion = (failure: Error) =>
  failure instanceof KovError && Boolean(failure.nothingDone || failure.mayRepeat) && !(failure instanceof CaptchaRefused);

/** Whether the bank has answered at all. For what customers can also do after a refusal, but not while nothing is known. */
export const hasAnswered = ({ data, error }: { data?: unknown; error: Error | null }) =>
  data !== undefined || (error !== null && isRefusedQuestion(error));

export const UNCERTAIN = 'Ainda não sabemos se a operação foi concluída. Confira antes de fazer de novo.';

/** The bank's message is only quoted at the end, because it often sounds like a failure although the outcome is unknown. */
export const withBankText = (text: string, bankText?: string) => (bankText ? `${text}\n\nO banco informou: “${bankText}”` : text);

/** For changes whose outcome is unknown. Its message says exactly that. */
export class Unconfirmed extends KovError {
  constructor({ code = '', bankText, mayRepeat }: Partial<KovError>) {
    super(withBankText(UNCERTAIN, bankText), { code, bankText, mayRepeat });
  }
}

/**
 * The failure to show to the customer. If the operation may have changed something, the outcome is unknown. Otherwise it has
 * simply failed.
 */
export const asTold = (failure: Error) =>
  failure instanceof KovError && failure.wasChanging && !isRefusal(failure) ? new Unconfirmed(failure) : failure;
