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

/** Any screen may ask for that, also while the profile isn't shown. Gives the function that stops listening. */
export const followOtherAccess = (navigation: Navigation) =>
  EventBus.subscribe('DO_LOGOUT_OTHER_ACESS', 'profile', () => changeAccess(navigation));
