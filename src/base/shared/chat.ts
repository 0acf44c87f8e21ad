import { enabled, PILOT_APP_CONSTANTS } from '@/core/features';
import { type NavigationRecord, NavigationTypes } from '@/core/navigation';
import { KovRNPlatform } from '@/core/shell';
import { KovUser } from '@/core/user';

/** The chat of this customer. The newer one has a pilot for each kind of phone. */
export function chatTarget(): NavigationRecord {
  const { MIRVO_CHAT, MIRVO_CHAT_IOS } = PILOT_APP_CONSTANTS;
  const pilot = KovRNPlatform.getPlatform() === 'android' ? MIRVO_CHAT : MIRVO_CHAT_IOS;
  return {
    type: NavigationTypes.SCREEN,
    target: enabled({ pilot }) ? 'ChatMirvoFaleCom' : 'Chat',
    params: { currentClientAccount: KovUser.account, currentClient: KovUser.currentClient },
  };
}
