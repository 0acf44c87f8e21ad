import { KovNavigation, type Navigation, routeTo } from '@/core/navigation';

/** Shows the list of transfers above the area's first screen, and removes all others from the stack. */
export const toRemittances = (navigation: Navigation) =>
  KovNavigation.reset(1, [routeTo('ExchangeHome'), routeTo('RemessasCambio')], navigation);
