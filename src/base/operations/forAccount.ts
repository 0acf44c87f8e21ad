import { type AccountRecord, modeOf } from '@/core/accounts';
import type { NavigationRecord } from '@/core/navigation';
import { formOf } from '@/core/operations/audience';

/** Restricts a navigation to the customer of this account, in case a login is needed. */
export const forAccount = (account: AccountRecord): Pick<NavigationRecord, 'audiences' | 'targetAccount'> => ({
  audiences: [modeOf(account).toLowerCase() as 'pf'],
  targetAccount: formOf(account),
});
