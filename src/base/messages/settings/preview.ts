import type { AccountRecord } from '@/core/accounts';
import { keepPreference } from '@/journeys/task/keep-choice';

const PREFERENCE = 'previewNotifications';

/** Whether notifications show their content on the locked phone. */
export const showsPreview = (account?: AccountRecord) => account?.preferences?.[PREFERENCE] !== false;

export const changePreview = (shown: boolean) => keepPreference(PREFERENCE, shown);
