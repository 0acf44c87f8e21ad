import { type AccountRecord, AccountUtil, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { KovSettings } from '@/core/shell';
import { addUpdateCurrentClientObserver, KovUser } from '@/core/user';
import { changeTheme as changeKitTheme } from '@/design-system/theme';

const STANDARD = 'vedadu_branco';

export const themeOf = (account: AccountRecord) =>
  accounts.getAccountTheme(AccountUtil._getAccountChildFromAccount(account) as { theme?: string });

/** The last id that the shell received. The kit can't tell, because several ids may have the same look. */
let current = STANDARD;

/** Changes the theme of the application and of the native shell. */
export function changeTheme(id: string = STANDARD): void {
  const next = id || STANDARD;
  if (next === current) return;
  current = next;
  changeKitTheme(next);
  KovSettings.setStyle(next);
}

/** The account with which the phone starts the application. */
export interface Start {
  branch?: string;
  number?: string;
  holder?: string;
}

/** The theme of the given account or, without one, of the account that logged in last. */
export function getInitialTheme({ branch, number, holder }: Start): string | undefined {
  const named = branch && number && holder;
  const account = named ? accounts.getAccountByBranchAndNumber(branch, number, holder) : accounts.getAllClient()[0]?.accounts[0];
  return account && themeOf(account);
}

/** After a login, the theme follows the account in use. */
export const followCustomer = () =>
  addUpdateCurrentClientObserver('theme', () => {
    if (KovUser.account) changeTheme(themeOf(KovUser.account));
  });
