import { type AccountRecord, findSaved, modeOf } from '@/core/accounts';
import { BUNDLES, KovBundleNavigation } from '@/core/bundles';
import type { LoggedIn } from './enter';
import { beginAt } from './other-screens';

/** What should happen after the login. It is decided by whoever opens the login. */
export interface LoginEnding {
  onLoginSuccess?(home: object): void;
  /** False keeps the customer on the current screen. */
  navigateToHome?: boolean;
  /** Has to close the login if the customer stays on the current screen. */
  closeLogin?(): void;
  /** Set it if another screen opens right after the login, so that the home can load later. */
  openHomeInLazyMode?: boolean;
  /** False if an operation that is waiting in the shell must not start now, because the customer logged in for something else. */
  shouldExecutePendingOperation?: boolean;
  /** Opens the home of the safe mode, which is used while the bank's main systems are down. */
  safeMode?: boolean;
  /** With this, the account below is preselected for users of a company. */
  automaticLogin?: boolean;
  branch?: string | number;
  number?: string | number;
  holder?: string | number;
}

/** The parameters for the home and for `onLoginSuccess`. */
function homeParams({ client, account }: Partial<LoggedIn> & Pick<LoggedIn, 'account'>) {
  const mode = modeOf(account);
  return { currentClient: client, currentClientAccount: account, [`currentClientAccount${mode}`]: account[`account${mode}`] };
}

export function finish(entry: LoggedIn, { onLoginSuccess, navigateToHome = true, closeLogin, ...ending }: LoginEnding = {}) {
  const home = homeParams(entry);
  if (!navigateToHome) closeLogin?.();
  onLoginSuccess?.(home);
  const { openHomeInLazyMode, shouldExecutePendingOperation } = ending;
  if (!navigateToHome) return;
  beginAt('HomeTabContainer', { ...home, openHomeInLazyMode, shouldExecutePendingOperation });
  // Customers abroad have a bank of their own. It opens above the home, unless they have logged in for something else.
  const cameForBank = !openHomeInLazyMode && shouldExecutePendingOperation !== false;
  if (modeOf(entry.account) === 'AAI' && cameForBank) KovBundleNavigation.openBundle(BUNDLES.EXTERIOR, 'Home');
}

/** Returns an account to the caller without logging in. If a password was typed, its handle is included. */
export function selectAccount(account: AccountRecord, { onLoginSuccess, closeLogin }: LoginEnding = {}, senha?: string) {
  closeLogin?.();
  onLoginSuccess?.({ ...homeParams({ client: findSaved(account)?.client, account }), senha });
}
