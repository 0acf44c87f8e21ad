import { KovBundleNavigation } from '@/core/bundles';
import { KovNavigation, routeTo } from '@/core/navigation';
import { KovUser } from '@/core/user';

/** Closes everything except the home. The customer can't go back from there. */
export function goHome(): void {
  KovBundleNavigation.goBackToLoginBundle();
  const params = { currentClient: KovUser.currentClient, currentClientAccount: KovUser.account };
  KovNavigation.reset(0, [routeTo('HomeTabContainer', params)]);
}
