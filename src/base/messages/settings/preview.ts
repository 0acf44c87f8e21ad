import { type AccountRecord, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { KovRNNotificationManager } from '@/core/shell';
import { keepPreference } from '@/journeys/task/keep-choice';

const PREFERENCE = 'previewNotifications';

/** Whether messages can be read without a login. If several customers use the phone, only after somebody has switched it on. */
export const showsPreview = (account?: AccountRecord): boolean =>
  (account?.preferences?.[PREFERENCE] as boolean | undefined) ?? accounts.getAllClient().length < 2;

export async function changePreview(shown: boolean) {
  await keepPreference(PREFERENCE, shown);
  tellPreviews();
}

/** The locked phone mustn't show more than the app does without a login. */
export const tellPreviews = () =>
  KovRNNotificationManager.showPreviews(
    accounts
      .getAllAccounts()
      .filter(showsPreview)
      .flatMap((account) => accounts.normalizeAccountsToUnregisterFromPush(account).contas),
  );
