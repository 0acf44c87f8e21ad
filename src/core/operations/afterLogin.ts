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
 * A login goes on to the home, over whatever opened before. So what waited for the login waits for the home too,
 * unless a newer navigation takes its place or the customer leaves.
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
    reject(new Error(ErrorMessages.PENDING_NAVIGATION_REPLACED)); // no effect on one that has gone on
  };
}
