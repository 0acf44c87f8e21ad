import type { Navigation } from '@/core/navigation';

/** The step of a company's login that asks for the account's password. */
export const WAITING = 'EnterPasswordPJ';

/** Ends a stay among the passwords. Who came to become a customer goes on to choosing an account. */
export function closePasswordCentral(navigation: Navigation, opensAccount = false, params: object = {}): void {
  const { routes } = navigation.getState();
  const waiting = routes.findLastIndex(({ name }) => name === WAITING);
  if (waiting > 0) navigation.pop(routes.length - 1 - waiting);
  else navigation.popToTop();
  if (opensAccount) navigation.push('NewAccountChooseType', params);
}
