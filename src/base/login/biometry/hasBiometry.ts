import { type AccountPF, type AccountRecord, AccountUtil, modeOf } from '@/core/accounts';
import { KovRNBiometry } from '@/core/shell';

export const recordOf = (account: AccountRecord) => AccountUtil._getAccountChildFromAccount(account) as AccountPF;

/** The bank's units abroad only accept passwords. */
export const mayHaveBiometry = (account: AccountRecord) => modeOf(account) !== 'AAI';

/** Whether this phone can log in to the account without a password. */
export const hasBiometry = (account: AccountRecord) =>
  KovRNBiometry.hasBiometry === true && mayHaveBiometry(account) && Boolean(recordOf(account).biometry);
