import { KovBundleNavigation } from '@/core/bundles';
import { ACCESS_EXPIRED, missingAccess } from '@/core/errors';
import { EventBus } from '@/core/events';
import { inLanguage } from '@/design-system/translations/language';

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
