import { KovBundleNavigation } from '@/core/bundles';
import { ACCESS_EXPIRED, customerText, isRefusal, KovError, missingAccess } from '@/core/errors';
import { EventBus } from '@/core/events';
import { inLanguage } from '@/design-system/translations/language';
import { Unconfirmed } from './uncertain';

/** Loaded when pressed, because every start would carry it otherwise. */
async function releasePhone() {
  const { AuthorizedBundleNavigation } = await import('@/core/authorisation');
  AuthorizedBundleNavigation.actionNotAuthorized();
  KovBundleNavigation.goBackToLoginBundle();
}

/**
 * If trying again can't help, because the bank's session has expired or the phone isn't released, returns the button that leads to
 * where the customer can change that.
 */
export function wayOut(error: Error): { label: string; onPress(): void } | undefined {
  const missing = missingAccess(error);
  if (missing === 'release') return { label: inLanguage('Liberar este celular', 'Release this phone'), onPress: releasePhone };
  if (!missing) return;
  return { label: inLanguage('Entrar de novo', 'Log in again'), onPress: () => EventBus.publish(ACCESS_EXPIRED) };
}

/** After a change whose answer got lost, the customer has to read that the outcome is unknown. */
const mayBeDone = (failure: unknown) =>
  failure instanceof Unconfirmed || (failure instanceof KovError && failure.wasChanging === true && !isRefusal(failure));

/**
 * The failure in other words: with an introduction before its message, or with a text of our own. Unconfirmed changes and failures
 * with a way out stay as they are, because otherwise the customer would only be told to try again.
 */
export const inOtherWords = (failure: unknown, words: { lead: string } | { text: string }): Error =>
  wayOut(failure as Error) || mayBeDone(failure)
    ? (failure as Error)
    : 'text' in words
      ? new KovError(words.text, { cause: failure })
      : new KovError(words.lead + customerText(failure), { cause: failure, nothingDone: (failure as KovError).nothingDone });
