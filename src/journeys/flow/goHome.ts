import { KovBundleNavigation } from '@/core/bundles';
import { KovNavigation } from '@/core/navigation';
import { KovUser } from '@/core/user';

/** Ends whatever the customer was doing: only the home is left, and nobody goes back from it. */
export function goHome(): void {
  KovBundleNavigation.goBackToLoginBundle();
  const params = { currentClient: KovUser.currentClient, currentClientAccount: KovUser.account };
  KovNavigation.reset(0, [{ name: 'HomeTabContainer', params }]);
}
