import { type AccountRecord, modeOf } from '@/core/accounts';
import type { NavigationRecord } from '@/core/navigation';
import { formOf } from '@/core/operations/audience';

/** For what speaks of one account: a login on the way lets only its customer in. */
export const onlyFor = (account: AccountRecord): Pick<NavigationRecord, 'audiences' | 'targetAccount'> => ({
  audiences: [modeOf(account).toLowerCase() as 'pf'],
  targetAccount: formOf(account),
});
