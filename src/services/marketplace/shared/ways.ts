import { KovApplicationContext, KovBundleNavigation } from '@/core/bundles';
import { type Given, type Navigation, type ScreenName, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { KovUser } from '@/core/user';
import { goHome } from '@/journeys/flow/goHome';
import { build } from './build';

/** Opens a screen that needs a login. */
export function showAsCustomer<Name extends ScreenName>(navigation: Navigation, target: Name, ...params: Given<Name>) {
  if (KovUser.isUserLoggedIn()) return build().show(navigation, target, ...params);
  const targetBundle = KovApplicationContext.currentBundle;
  void open({ ...screenRecord(target, ...params), targetBundle, loginRequired: true }, navigation);
}

/** Leaves the marketplace, to the home screen or, for visitors, to the login screen. */
export const leaveMarketplace = () => (KovUser.isUserLoggedIn() ? goHome() : KovBundleNavigation.goBackToLoginBundle());
