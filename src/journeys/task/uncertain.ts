import { customerText, isRefusal, KovError } from '@/core/errors';

export const UNCERTAIN = 'Ainda não sabemos se a operação foi concluída. Confira antes de fazer de novo.';

/** The bank's message is only quoted at the end, because it often sounds like a failure although the outcome is unknown. */
export const withBankText = (text: string, bankText?: string) => (bankText ? `${text}\n\nO banco informou: “${bankText}”` : text);

/** For changes whose outcome is unknown. Its message says exactly that. */
export class Unconfirmed extends KovError {
  constructor({ code = '', bankText, mayRepeat }: Partial<KovError>, text = UNCERTAIN) {
    super(withBankText(text, bankText), { code, bankText, mayRepeat });
  }
}

/**
 * The failure to show to the customer. If the operation may have changed something, the outcome is unknown. Otherwise it has
 * simply failed.
 */
export function asTold(failure: Error): KovError {
  if (!(failure instanceof KovError)) return new KovError(customerText(failure));
  return failure.wasChanging && !isRefusal(failure) ? new Unconfirmed(failure) : failure;
}
