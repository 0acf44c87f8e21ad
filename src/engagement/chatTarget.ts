import { type AccountRecord, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { enabled } from '@/core/features';
import { type NavigationRecord, NavigationTypes } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { chatPilotName } from './pilot';

/** The chat of this customer, or before the login of an account's. The newer one has a pilot for each kind of phone. */
export function chatTarget(account?: AccountRecord): NavigationRecord {
  const pilot = chatPilotName();
  const isNewer = account ? accounts.isFeaturePilot(pilot, account) : enabled({ pilot });
  return {
    type: NavigationTypes.SCREEN,
    target: isNewer ? 'ChatMirvoFaleCom' : 'Chat',
    params: { currentClientAccount: KovUser.account, currentClient: KovUser.currentClient },
  };
}
