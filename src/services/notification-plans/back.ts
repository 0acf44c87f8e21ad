/*
 * Decides where the customer goes on leaving a plan screen, and announces changes to a phone's
 * plan. Both functions for going back choose by origin, returning to an earlier page or closing
 * the flow. A missing origin is treated like "PersonalizeNotifications".
 */
import { KovBundleNavigation } from '@/core/bundles';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import { backBefore } from '@/journeys/flow/backBefore';
import { KovLoaderIndicator } from '@/ui-kit/overlays/KovLoaderIndicator';
import type { PhoneNumber } from './operations';

/** The screen from which the customer came. */
export type Origin = 'HomeTabContainer' | 'ChoosePhones' | 'PersonalizeNotifications' | 'ChangePlans' | 'CancelPlan';

/** Makes everything that shows this phone's plan reload. */
export const announceChange = ({ DDD, number }: PhoneNumber) =>
  EventBus.publish(LIRRA_CONSTANTS.UPDATE_NOTIFICATIONS_CENTRAL, { DDD, number });

/** The loading indicator covers the change to the home screen. */
export function closePlans() {
  KovLoaderIndicator.show();
  // The indicator goes after half a second, whether or not the change of screen has finished.
  setTimeout(KovLoaderIndicator.hide, 500);
  KovBundleNavigation.closeBundle();
}

export function backFromChange(origin: Origin | undefined, phone: PhoneNumber, navigation: Navigation) {
  // Must come before the next check, which would close the flow for this origin too.
  if (origin === 'ChangePlans') return backBefore(navigation, 'PersonalizeNotifications');
  if (origin && origin !== 'PersonalizeNotifications') return closePlans();
  announceChange(phone);
  backBefore(navigation, 'ChangePlans');
}

export function backFromServices(origin: Origin | undefined, phone: PhoneNumber, navigation: Navigation) {
  if (origin === 'ChangePlans') {
    // Announced before going back, so that the page underneath shows the phone's new state.
    announceChange(phone);
    return backBefore(navigation, 'ChangePlans');
  }
  if (origin && origin !== 'PersonalizeNotifications') return closePlans();
  backBefore(navigation, 'PersonalizeServices');
}
