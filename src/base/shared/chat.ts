import { type AccountRecord, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { enabled, PILOT_APP_CONSTANTS } from '@/core/features';
import { type NavigationRecord, NavigationTypes } from '@/core/navigation';
import { KovRNPlatform } from '@/core/shell';
import { KovUser } from '@/core/user';

/** The chat of this customer, or before the login of an account's. The newer one has a pilot for each kind of phone. */
export function chatTarget(account?: AccountRecord): NavigationRecord {
  const { MIRVO_CHAT, MIRVO_CHAT_IOS } = PILOT_APP_CONSTANTS;
  const pilot = KovRNPlatform.getPlatform() === 'android' ? MIRVO_CHAT : MIRVO_CHAT_IOS;
  const isNewer = account ? accounts.isFeaturePilot(pilot, account) : enabled({ pilot });
  return {
    type: NavigationTypes.SCREEN,
    target: isNewer ? 'ChatMirvoFaleCom' : 'Chat',
    params: { currentClientAccount: KovUser.account, currentClient: KovUser.currentClient },
  };
}
