import { type AccountRecord, AccountManagerPersistenceAS as accounts } from '@/core/accounts';

const PREFERENCE = 'previewNotifications';

/** Whether who only holds the phone may see what the account's messages are about. */
export const showsPreview = (account?: AccountRecord) => account?.preferences?.[PREFERENCE] !== false;

export const changePreview = (account: AccountRecord, shown: boolean) =>
  accounts.setPreferenceForAccount(account, PREFERENCE, shown);
