import { type AccountPF, type AccountRecord, AccountUtil } from '@/core/accounts';
import { KovRNBiometry } from '@/core/shell';

export const recordOf = (account: AccountRecord) => AccountUtil._getAccountChildFromAccount(account) as AccountPF;

/** Whether this phone can log in to the account without a password. */
export const hasBiometry = (account: AccountRecord) => KovRNBiometry.hasBiometry === true && Boolean(recordOf(account).biometry);
