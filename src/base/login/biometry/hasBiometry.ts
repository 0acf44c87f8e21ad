import { type AccountPF, type AccountRecord, modeOf, modeRecord } from '@/core/accounts';

export const recordOf = (account: AccountRecord) => modeRecord(account) as AccountPF;

/** The bank's units abroad only accept passwords. */
export const mayHaveBiometry = (account: AccountRecord) => modeOf(account) !== 'AAI';

/** Whether the customer has enabled biometric login for the account on this phone. */
export const hasBiometry = (account: AccountRecord) => mayHaveBiometry(account) && Boolean(recordOf(account).biometry);
