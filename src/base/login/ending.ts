import { modeOf } from '@/core/accounts';
import { KovNavigation } from '@/core/navigation';
import type { Entry } from './enter';

/** What whoever opened the login wants to happen after it. */
export interface Ending {
  onLoginSuccess?(home: object): void;
  /** False stays where the login was opened. */
  navigateToHome?: boolean;
  /** Takes the login away when it stays. */
  close?(): void;
}

/** What the home and the callers of the login receive. */
export function homeParams({ client, account }: Entry) {
  const mode = modeOf(account);
  return { currentClient: client, currentClientAccount: account, [`currentClientAccount${mode}`]: account[`account${mode}`] };
}

export function goOn(entry: Entry, { onLoginSuccess, navigateToHome = true, close }: Ending = {}) {
  const params = homeParams(entry);
  if (!navigateToHome) close?.();
  onLoginSuccess?.(params);
  if (navigateToHome) KovNavigation.reset(0, [{ name: 'HomeTabContainer', params }]);
}
