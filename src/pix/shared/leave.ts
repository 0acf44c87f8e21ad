import { BUNDLES, KovBundleNavigation } from '@/core/bundles';
import { inPilot } from '@/core/features';
import { KovNavigation, type Navigation, routeTo, type ScreenFor, screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { pixProfile } from './profile';
import { SCREEN_NAMES } from './tables';

interface Start {
  safeMode?: boolean;
}

/** Returns to the Pix home. The screens of the payment are removed, so that nobody can go back to them. */
export function resetFromPixHome(navigation: Navigation, params: Start = {}) {
  if (pixProfile().hasHub) KovNavigation.reset(0, [routeTo(SCREEN_NAMES.PIX_HOME, params)], navigation);
  else KovBundleNavigation.closeBundle();
}

/** Opens the screen with the Pix home below it. */
export function resetNavigationToSpecificScreenFromPixInitial(
  navigation: Navigation,
  name: ScreenFor<Start>,
  params: Start = {},
) {
  const routes = [routeTo(SCREEN_NAMES.PIX_HOME, params), routeTo(name, params)];
  if (pixProfile().hasHub) return KovNavigation.reset(1, routes, navigation);
  // From here on the customer is in the Pix area, so the profile of the bundle that started the payment no longer applies.
  KovBundleNavigation.closeBundle();
  void open({ ...screenRecord(name, params), targetBundle: BUNDLES.PIX });
}

interface Payment {
  safeMode?: boolean;
  onFailPayment?(failure?: Error): void;
}

/**
 * If another journey offers Pix as one of its ways to pay, informs that journey, which then continues by itself. Returns whether
 * there was one.
 */
export function handBack({ onFailPayment }: Payment, failure?: Error): boolean {
  if (typeof onFailPayment !== 'function' || !inPilot('PIX_ALTERNATIVE_METHODS')) return false;
  onFailPayment(failure);
  return true;
}

/** Called when the customer cancels the payment. */
export function leavePayment(payment: Payment, navigation: Navigation, failure?: Error) {
  if (!handBack(payment, failure)) resetFromPixHome(navigation, { safeMode: payment.safeMode });
}
