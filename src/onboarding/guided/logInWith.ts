import { KovBundleNavigation } from '@/core/bundles';
import { KovNavigation, type Navigation } from '@/core/navigation';
import { type OpenedAccount, openLogin } from '../ending/account';

/** The login is the base bundle's, so the journey's own closes first. */
export function logInWith(account: OpenedAccount): void {
  KovBundleNavigation.goBackToLoginBundle();
  openLogin(KovNavigation.navigation as Navigation, account);
}
