import type { Navigation } from '@/core/navigation';

/** The login step in which users of a company enter the account's password. */
export const WAITING = 'EnterPasswordPJ';

/** Closes all password screens. People who want to become customers continue with the choice of an account. */
export function closePasswordCentral(navigation: Navigation, opensAccount = false, params: object = {}): void {
  const { routes } = navigation.getState();
  const waiting = routes.findLastIndex(({ name }) => name === WAITING);
  if (waiting > 0) navigation.pop(routes.length - 1 - waiting);
  else navigation.popToTop();
  if (opensAccount) navigation.push('NewAccountChooseType', params);
}
