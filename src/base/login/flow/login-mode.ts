import { type AccountRecord, modeOf } from '@/core/accounts';
import type { TargetAccount } from '@/core/records';
import type { EndingParams } from './useEnding';

export const LOGIN_MODE = {
  /** The customer only selects an account for the caller, without logging in. */
  SELECT_ACCOUNT_MODE: 'selectAccountMode',
  /** Only the given account can be used. */
  LOGIN_WITH_ACCOUNT_MODE: 'loginWithAccountMode',
} as const;

/** "true" means every account. A list names the kinds of customers. */
type ForWhom = 'true' | ('pf' | 'pj')[];

/** Which accounts need a password to be selected, and which need a real login. */
export interface Selection {
  askPassword?: ForWhom;
  needsLogin?: ForWhom;
}

/** Parameters of the screen "LoginModal". */
export interface LoginModalParams extends Omit<EndingParams, keyof TargetAccount>, TargetAccount {
  selectedAccount?: AccountRecord;
  /** The kinds of customers that can log in. */
  showAccountType?: string[];
  loginMode?: string;
  /** Only for the mode that selects an account. */
  loginModeParameters?: Selection;
  showNavigationHeader?: boolean;
  navigationHeaderTitle?: string;
  // Part of the agreed parameters. They change nothing, because this login is always modal.
  presentModal?: boolean;
  modalWithNavigation?: boolean;
  useNavigationProps?: boolean;
  isModalInStack?: boolean;
  isModalReact?: boolean;
}

export function checkLoginModeParam(value: ForWhom | undefined, account: AccountRecord): boolean {
  return value === 'true' || (Array.isArray(value) && value.includes(modeOf(account).toLowerCase() as 'pf'));
}
