import { LogoutService } from '@/base/login';
import { track } from '@/core/analytics';
import { EventBus } from '@/core/events';
import type { Navigation } from '@/core/navigation';

export function logout(navigation: Navigation, chooseAccess = false): void {
  track({ category: 'HOME_TAB_CONTAINER', action: 'SAIR', name: 'PERFIL' });
  LogoutService.logout(navigation, chooseAccess);
}

/** The customer goes on with another account. */
export function changeAccess(navigation: Navigation): void {
  logout(navigation, true);
  EventBus.publish('SELECT_ACCOUNT_OTHER_ACESS', {});
}
