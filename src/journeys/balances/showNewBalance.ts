import { EventBus, HomeUpdater, LIRRA_CONSTANTS } from '@/core/events';
import { refreshBalances } from './useBalances';

/** Money has moved, or may have: what the home shows of it is read anew. */
export function showNewBalance() {
  void refreshBalances();
  HomeUpdater.updateHome();
  EventBus.publish(LIRRA_CONSTANTS.UPDATE_APP_DATA, {});
}
