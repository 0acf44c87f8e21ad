import { goToHomeBottomTab, tabBarIndexes } from '@/base';
import { EventBus } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import { UPDATE_CARDS_LIMIT } from '../../codes';
import { EncourageRating } from '../EncourageRating';

const CENTRE = ['CardCentralV2', 'CardTimeline'];

/**
 * Closes a journey that began on an invoice. It returns to the card centre if the customer came from there, otherwise to the home
 * screen.
 */
export function finishInvoiceFlow(navigation: Navigation, wasLate?: boolean) {
  const { routes } = navigation.getState();
  const centre = routes.findLastIndex(({ name }) => CENTRE.includes(name));
  if (centre < 0) {
    // Whoever has just paid for being late is in no mood for that.
    if (!wasLate) void EncourageRating.encouragesEvaluationAfterTransaction();
    return goToHomeBottomTab(navigation, tabBarIndexes.HOME);
  }
  EventBus.publish(UPDATE_CARDS_LIMIT);
  navigation.pop(routes.length - 1 - centre);
}
