import { type AccountRecord, AccountManagerPersistenceAS as accounts, modeOf } from '@/core/accounts';
import { BUNDLES, KovBundleNavigation } from '@/core/bundles';
import type { Entry } from './enter';
import { beginAt } from './other-screens';

/** What whoever opened the login wants to happen after it. */
export interface Ending {
  onLoginSuccess?(home: object): void;
  /** False stays where the login was opened. */
  navigateToHome?: boolean;
  /** Takes the login away when the customer stays. */
  closeLogin?(): void;
  /** A shortcut is to open at once: what the home shows can wait. */
  openHomeInLazyMode?: boolean;
  /** False leaves alone what waits in the shell: the customer logs in for something else. */
  shouldExecutePendingOperation?: boolean;
  /** The bank's main systems rest: the customer gets the safe mode's home. */
  safeMode?: boolean;
  /** A company's user finds the account with these numbers chosen already. */
  automaticLogin?: boolean;
  branch?: string | number;
  number?: string | number;
  holder?: string | number;
}

/** What the home and the callers of the login receive. */
function homeParams({ client, account }: Partial<Entry> & Pick<Entry, 'account'>) {
  const mode = modeOf(account);
  return { currentClient: client, currentClientAccount: account, [`currentClientAccount${mode}`]: account[`account${mode}`] };
}

export function finish(entry: Entry, { onLoginSuccess, navigateToHome = true, closeLogin, ...ending }: Ending = {}) {
  const home = homeParams(entry);
  if (!navigateToHome) closeLogin?.();
  onLoginSuccess?.(home);
  const { openHomeInLazyMode, shouldExecutePendingOperation } = ending;
  if (!navigateToHome) return;
  beginAt('HomeTabContainer', { ...home, openHomeInLazyMode, shouldExecutePendingOperation });
  // Customers abroad have a bank of their own. It lies above the home that all have in common.
  if (modeOf(entry.account) === 'AAI' && !openHomeInLazyMode) KovBundleNavigation.openBundle(BUNDLES.EXTERIOR, 'Home');
}

/** Gives an account to the caller without a login. A password that was typed for it goes along by its handle. */
export function selectAccount(account: AccountRecord, { onLoginSuccess, closeLogin }: Ending = {}, senha?: string) {
  closeLogin?.();
  onLoginSuccess?.({ ...homeParams({ client: accounts.findClientForAccount(account), account }), senha });
}
