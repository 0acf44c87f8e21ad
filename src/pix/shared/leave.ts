import { BUNDLES, KovBundleNavigation } from '@/core/bundles';
import { KovNavigation, type Navigation, NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { inPilot } from './pilots';
import { pixProfile } from './profile';
import { SCREEN_NAMES } from './tables';

/** Nothing of a payment is left to go back into. */
export function resetFromPixHome(navigation: Navigation, params = {}) {
  if (pixProfile().hasHub) KovNavigation.reset(0, [{ name: SCREEN_NAMES.PIX_HOME, params }], navigation);
  else KovBundleNavigation.closeBundle();
}

/** The named screen, with the home of the area below it. */
export function resetNavigationToSpecificScreenFromPixInitial(navigation: Navigation, name: string, params = {}) {
  const routes = [SCREEN_NAMES.PIX_HOME, name].map((each) => ({ name: each, params }));
  if (pixProfile().hasHub) return KovNavigation.reset(1, routes, navigation);
  // What follows is the area's own, and no longer goes by the rules of the bundle that began the payment.
  KovBundleNavigation.closeBundle();
  void open({ type: NavigationTypes.SCREEN, target: name, targetBundle: BUNDLES.PIX, params });
}

interface Payment {
  safeMode?: boolean;
  onFailPayment?(failure?: Error): void;
}

/** Tells the flow that opened Pix as one of its ways to pay, if there is one. It then goes on by itself. */
export function handBack({ onFailPayment }: Payment, failure?: Error): boolean {
  if (typeof onFailPayment !== 'function' || !inPilot('PIX_ALTERNATIVE_METHODS')) return false;
  onFailPayment(failure);
  return true;
}

/** The customer gives the payment up. */
export function leavePayment(payment: Payment, navigation: Navigation, failure?: Error) {
  if (!handBack(payment, failure)) resetFromPixHome(navigation, { safeMode: payment.safeMode });
}
