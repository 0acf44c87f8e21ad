import { KovNavigation } from '@/core/navigation';
import { addActivityListener } from '@/core/ports';
import { ErrorMessages } from './audience';

const HOME = 'HomeTabContainer';

function isHomeShown(): boolean {
  const state = KovNavigation.navigation?.getState();
  return state?.routes[state.index]?.name === HOME;
}

let replaceWaiting = () => {};

/**
 * After a login the home opens on top of everything else. So this navigation waits until the home is shown. It is dropped if a
 * newer one replaces it or the customer logs out.
 */
export function continueNavigationAfterLogin<T>(value: T, resolve: (value: T) => void, reject: (error: Error) => void): void {
  replaceWaiting();
  if (isHomeShown()) {
    resolve(value);
    return;
  }
  const stop = addActivityListener(({ kind, name }) => {
    if (kind === 'logout') replaceWaiting();
    if (kind !== 'screen' || name !== HOME) return;
    stop();
    resolve(value);
  });
  replaceWaiting = () => {
    stop();
    reject(new Error(ErrorMessages.PENDING_NAVIGATION_REPLACED)); // has no effect if it has already resolved
  };
}
