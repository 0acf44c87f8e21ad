import { type AccountRecord, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { inPilot } from '@/core/features';
import { type NavigationRecord, screenRecord } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { chatPilotName } from './pilot';

/** Starts a conversation about a fraud, without any further questions. */
export const fraudChat = (): NavigationRecord => ({ ...chatTarget(), params: { room: 'fraude' } });

/**
 * Opens the chat of this customer or, before the login, of the given account. Android and iOS each have their own pilot of the
 * newer chat.
 */
export function chatTarget(account?: AccountRecord): NavigationRecord {
  const pilot = chatPilotName();
  const isNewer = account ? accounts.isFeaturePilot(pilot, account) : inPilot(pilot);
  return screenRecord(isNewer ? 'ChatMirvoFaleCom' : 'Chat', {
    currentClientAccount: KovUser.account,
    currentClient: KovUser.currentClient,
  });
}
