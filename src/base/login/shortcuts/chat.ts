/*
 * Looks up the unread chat messages of an account's customer and builds a shortcut only if there
 * are some. The count also goes out on the event bus for the chat's badge.
 */
import { forAccount } from '@/base/operations/forAccount';
import { type AccountRecord, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { KovNavigation } from '@/core/navigation';
import { open } from '@/core/open';
import { customerNumber } from '@/core/user';
import { chatTarget } from '@/engagement/chatTarget';
import { findUnreadBeforeLogin } from '@/engagement/debates/before-login';
import type { Shortcut } from './shortcuts';

/** A shortcut to the chat, if this customer has unread messages there. */
export async function findChatShortcut(account: AccountRecord): Promise<Shortcut | undefined> {
  const mci = Number(customerNumber(accounts.findClientForAccount(account)));
  // Catches both 0 and NaN, which Number gives for a text that isn't numeric.
  if (!mci) return undefined;
  const unread = await findUnreadBeforeLogin(mci);
  // Published before the check for zero, so that listeners also learn that nothing is unread.
  EventBus.publish(LIRRA_CONSTANTS.UPDATE_BADGE_CHAT, unread);
  if (unread === 0) return undefined;
  return {
    label: 'Atendimento',
    iconName: 'rel-call-center',
    hasNews: true,
    open: () => void open({ ...chatTarget(account), ...forAccount(account) }, KovNavigation.navigation),
  };
}
