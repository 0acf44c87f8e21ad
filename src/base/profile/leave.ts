import { LogoutService } from '@/base/login';
import { track } from '@/core/analytics';
import { EventBus } from '@/core/events';
import type { Navigation } from '@/core/navigation';

export function logout(navigation: Navigation, chooseAccess = false): void {
  track({ category: 'HOME_TAB_CONTAINER', action: 'SAIR', name: 'PERFIL' });
  LogoutService.logout(navigation, chooseAccess);
}

/** Logs out, so that the customer can choose another account. */
export function changeAccess(navigation: Navigation): void {
  logout(navigation, true);
  EventBus.publish('SELECT_ACCOUNT_OTHER_ACESS', {});
}

/** Lets any screen request this, even while the profile is hidden. Returns a function that stops listening. */
export const followOtherAccess = (navigation: Navigation) =>
  EventBus.subscribe('DO_LOGOUT_OTHER_ACESS', 'profile', () => changeAccess(navigation));
