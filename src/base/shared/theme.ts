import { type AccountRecord, AccountUtil, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { KovSettings } from '@/core/shell';
import { addUpdateCurrentClientObserver, KovUser } from '@/core/user';
import { changeTheme as changeKitTheme } from '@/design-system/theme';

const STANDARD = 'vedadu_branco';

export const themeOf = (account: AccountRecord) =>
  accounts.getAccountTheme(AccountUtil._getAccountChildFromAccount(account) as { theme?: string });

/** What the shell was told last. Several ids may stand for one look of the kit, so the kit can't tell. */
let current = STANDARD;

/** Dresses the application, and tells the phone around it. */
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

/** The theme of the account that the start names, or of the one that logged in last. */
export function getInitialTheme({ branch, number, holder }: Start): string | undefined {
  const named = branch && number && holder;
  const account = named ? accounts.getAccountByBranchAndNumber(branch, number, holder) : accounts.getAllClient()[0]?.accounts[0];
  return account && themeOf(account);
}

/** From the login on, the application wears the theme of the account in use. */
export const followCustomer = () =>
  addUpdateCurrentClientObserver('theme', () => {
    if (KovUser.account) changeTheme(themeOf(KovUser.account));
  });
