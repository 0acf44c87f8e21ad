import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { scopedStore } from '@/core/state';
import { json, persisted } from '@/core/storage';
import { NotFound } from '@/core/text';
import { KovUser } from '@/core/user';

const unread = scopedStore('session', () => ({ debates: 0, talks: 0 }));

/** Stored per customer, because the login screen shows the count before anyone is logged in. */
const stored = persisted('@CountMessagesChat', json<Record<string, number | undefined>>({}), 'device');

export const findCountMessagesChat = async (mci: number) => (await stored.get())[mci] ?? NotFound;

export const saveAndUpdateCountMessagesChat = async (mci: number, count: number) =>
  stored.set({ ...(await stored.get()), [mci]: count });

const unreadCount = () => unread.getState().debates + unread.getState().talks;

/** Both chats report their own number of unread messages. The badge shows the sum. */
export function tellUnread(share: { debates?: number; talks?: number }): void {
  unread.setState(share);
  EventBus.publish(LIRRA_CONSTANTS.UPDATE_BADGE_CHAT, unreadCount());
  const mci = KovUser.currentClient?.mci;
  // If storing the count fails, the next update stores it again.
  if (mci) saveAndUpdateCountMessagesChat(Number(mci), unreadCount()).catch(() => {});
}
