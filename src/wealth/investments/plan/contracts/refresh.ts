import { HOME_ITEMS_IDS } from '@/core/accounts';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import type { Ending } from '@/journeys/order/ending';
import { placeOrder } from '../../order/placeOrder';
import type { Framing } from '../../order/suitability';

export const UPDATE_GOALS_WIDGET = 'UPDATE_GOALS_WIDGET';

/** The widgets on the home screen and in the finance manager have their own data, so they need to be told. */
export function refreshGoalWidgets() {
  EventBus.publish(UPDATE_GOALS_WIDGET);
  EventBus.publish(LIRRA_CONSTANTS.LOAD_WIDGET_DATA + HOME_ITEMS_IDS.METAS);
}

/** Use this instead of `placeOrder` if the order changes a contract. */
export async function placeContractOrder<A>(ordering: Promise<Ending<A>>, framing?: Framing): Promise<Ending<A>> {
  const ending = await placeOrder(ordering, framing);
  if (ending.kind === 'done' || ending.kind === 'unknown') refreshGoalWidgets();
  return ending;
}
