import { BASE_BUNDLE, KovBundleNavigation } from '@/core/bundles';
import { frontBundle } from '@/core/bundles/running';
import { KovNavigation, routeTo } from '@/core/navigation';
import { KovUser } from '@/core/user';

/** Closes everything except the home. The customer can't go back from there. */
export function goHome(): void {
  KovBundleNavigation.goBackToLoginBundle();
  const params = { currentClient: KovUser.currentClient, currentClientAccount: KovUser.account };
  KovNavigation.reset(0, [routeTo('HomeTabContainer', params)]);
}

/** Before a login there is no home, so the customer returns to the first screen. */
export function leaveForHome(): void {
  if (KovUser.isUserLoggedIn()) goHome();
  else KovNavigation.navigation?.popToTop();
}

/** Closing the base bundle would leave the application. */
export function closeJourney(): void {
  if (frontBundle()?.name === BASE_BUNDLE) goHome();
  else KovBundleNavigation.closeBundle();
}
