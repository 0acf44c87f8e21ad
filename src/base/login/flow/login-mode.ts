import { type AccountRecord, modeOf } from '@/core/accounts';
import type { TargetAccount } from '@/core/records';
import type { EndingParams } from './useEnding';

export const LOGIN_MODE = {
  /** The customer only chooses an account for the caller. */
  SELECT_ACCOUNT_MODE: 'selectAccountMode',
  /** Only the given account may log in. */
  LOGIN_WITH_ACCOUNT_MODE: 'loginWithAccountMode',
} as const;

/** "true" holds for every account, a list for the kinds that it names. */
type ForWhom = 'true' | ('pf' | 'pj')[];

/** Who types a password for being chosen, and who has to log in after all. */
export interface Selection {
  askPassword?: ForWhom;
  needsLogin?: ForWhom;
}

/** What "LoginModal" may be opened with. */
export interface LoginModalParams extends Omit<EndingParams, keyof TargetAccount>, TargetAccount {
  selectedAccount?: AccountRecord;
  /** The kinds of customers that may log in. */
  showAccountType?: string[];
  loginMode?: string;
  /** For the selecting mode. */
  loginModeParameters?: Selection;
  showNavigationHeader?: boolean;
  navigationHeaderTitle?: string;
}

export function checkLoginModeParam(value: ForWhom | undefined, account: AccountRecord): boolean {
  return value === 'true' || (Array.isArray(value) && value.includes(modeOf(account).toLowerCase() as 'pf'));
}
