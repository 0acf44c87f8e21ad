import type { AccountRecord } from '@/core/accounts';
import { keepPreference } from '@/journeys/task/keep-choice';

const PREFERENCE = 'previewNotifications';

/** Whether who only holds the phone may see what the account's messages are about. */
export const showsPreview = (account?: AccountRecord) => account?.preferences?.[PREFERENCE] !== false;

export const changePreview = (shown: boolean) => keepPreference(PREFERENCE, shown);
