import { type AccountRecord, modeRecord } from '@/core/accounts';
import { KovSettings } from '@/core/shell';
import { addUpdateCurrentClientObserver, KovUser } from '@/core/user';
import { changeTheme as changeKitTheme } from '@/design-system/theme';
import { accountAtStart, type Start } from './accountAtStart';

const STANDARD = 'vedadu_branco';

export const themeOf = (account: AccountRecord) => (modeRecord(account) as { theme?: string }).theme || STANDARD;

/**
 * The last id that the shell received. The kit can't tell, because several ids may have the same look. It survives the logout,
 * because the shell keeps its theme too.
 */
let current = STANDARD;

/** Changes the theme of the application and of the native shell. */
export function changeTheme(id: string = STANDARD): void {
  const next = id || STANDARD;
  if (next === current) return;
  current = next;
  changeKitTheme(next);
  KovSettings.setStyle(next);
}

/** The theme of the account with which the application starts. */
export function getInitialTheme(start: Start): string | undefined {
  const account = accountAtStart(start);
  return account && themeOf(account);
}

/** After a login, the theme follows the account in use. */
export const followCustomer = () =>
  addUpdateCurrentClientObserver('theme', () => {
    if (KovUser.account) changeTheme(themeOf(KovUser.account));
  });
