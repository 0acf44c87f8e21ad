import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { scopedStore } from '@/core/state';
import { json, persisted } from '@/core/storage';
import { NotFound } from '@/core/text';
import { KovUser } from '@/core/user';

/** A chat's number is missing until it has been counted after the login. */
const unread = scopedStore('session', () => ({}) as { debates?: number; talks?: number });

/** Stored per customer, because the login screen shows the count before anyone is logged in. */
const stored = persisted('@CountMessagesChat', json<Record<string, number | undefined>>({}), 'device');

export const findCountMessagesChat = async (mci: number) => (await stored.get())[mci] ?? NotFound;

export const saveAndUpdateCountMessagesChat = async (mci: number, count: number) =>
  stored.set({ ...(await stored.get()), [mci]: count });

function unreadCount(): number | undefined {
  const { debates, talks } = unread.getState();
  return debates === undefined && talks === undefined ? undefined : (debates ?? 0) + (talks ?? 0);
}

const tellBadge = (count: number | typeof NotFound) => EventBus.publish(LIRRA_CONSTANTS.UPDATE_BADGE_CHAT, count);

/** Both chats report their own number of unread messages. The badge shows the sum. */
export function tellUnread(share: { debates?: number; talks?: number }): void {
  unread.setState(share);
  const count = unreadCount() ?? 0;
  tellBadge(count);
  const mci = KovUser.mci;
  if (mci) void saveAndUpdateCountMessagesChat(Number(mci), count);
}

/** Shows the last known number again. If nothing could be counted since the login, it is the one from before. */
export async function repeatUnread(): Promise<void> {
  const mci = KovUser.mci;
  const count = unreadCount() ?? (await findCountMessagesChat(Number(mci)));
  if (KovUser.mci === mci) tellBadge(count);
}
