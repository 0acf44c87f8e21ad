import { customerText, isRefusal, KovError } from '@/core/errors';
import { inLanguage } from '@/design-system/translations/language';

const mayTryAgain = () =>
  inLanguage(
    'Ainda não sabemos se deu certo. Se nada mudou aqui, tente de novo: nada será feito duas vezes.',
    "We don't know yet whether this worked. If nothing has changed here, try again: nothing will be done twice.",
  );
/** The bank may have refused the second try because of the first one. */
const mayBeDone = () => inLanguage('Isso talvez já tenha sido feito.', 'This may already have been done.');

/** The bank's message is only quoted at the end, because it often sounds like a failure although the outcome is unknown. */
export const withBankText = (text: string, bankText?: string) =>
  bankText ? `${text}\n\n${inLanguage('O banco informou', 'The bank says')}: “${bankText}”` : text;

/** For changes whose outcome is unknown. Its message says exactly that. Without a `text`, they can safely be repeated. */
export class Unconfirmed extends KovError {
  constructor({ code = '', bankText, perhapsDone }: Partial<KovError>, text = perhapsDone ? mayBeDone() : mayTryAgain()) {
    super(withBankText(text, bankText), { code, bankText, perhapsDone });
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
