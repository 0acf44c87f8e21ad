import { KovNavigation, type Navigation } from '@/core/navigation';
import { inPilot } from './pilots';
import { SCREEN_NAMES } from './tables';

/** Nothing of a payment is left to go back into. */
export const resetFromPixHome = (navigation: Navigation, params = {}) =>
  KovNavigation.reset(0, [{ name: SCREEN_NAMES.PIX_HOME, params }], navigation);

/** The named screen, with the home of the area below it. */
export const resetNavigationToSpecificScreenFromPixInitial = (navigation: Navigation, name: string, params = {}) =>
  KovNavigation.reset(
    1,
    [
      { name: SCREEN_NAMES.PIX_HOME, params },
      { name, params },
    ],
    navigation,
  );

/** A flow that opened Pix as one of its ways to pay goes on by itself; everybody else comes to the home of the area. */
export function leavePayment(payment: { onFailPayment?(failure?: Error): void }, navigation: Navigation, failure?: Error) {
  if (payment.onFailPayment && inPilot('PIX_ALTERNATIVE_METHODS')) payment.onFailPayment(failure);
  else resetFromPixHome(navigation);
}
