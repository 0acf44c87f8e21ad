import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { scopedStore } from '@/core/state';
import { json, persisted } from '@/core/storage';
import { NotFound } from '@/core/text';
import { KovUser } from '@/core/user';

/** The number of unread messages in each chat. It's missing until it has been counted. */
interface Unread {
  debates?: number;
  talks?: number;
}

const unread = scopedStore('session', (): Unread => ({}));

/** Of any customer, because the login screen shows the sum before anyone is logged in. */
const storedOf = (mci: number) => persisted(`@CountMessagesChat:${mci}`, json<Unread>({}), 'device');

const sumOf = ({ debates, talks }: Unread) =>
  debates === undefined && talks === undefined ? undefined : (debates ?? 0) + (talks ?? 0);

export const findCountMessagesChat = async (mci: number) => sumOf(await storedOf(mci).get()) ?? NotFound;

/** A chat that hasn't been counted keeps its last number. */
export async function saveAndUpdateCountMessagesChat(mci: number, counted: Unread) {
  const stored = storedOf(mci);
  await stored.set({ ...(await stored.get()), ...counted });
}

const tellBadge = (count: number | typeof NotFound) => EventBus.publish(LIRRA_CONSTANTS.UPDATE_BADGE_CHAT, count);

/** Both chats report their own number of unread messages. The badge shows the sum. */
export function tellUnread(counted: Unread): void {
  unread.setState(counted);
  tellBadge(sumOf(unread.getState()) ?? 0);
  const mci = KovUser.mci;
  if (mci) void saveAndUpdateCountMessagesChat(Number(mci), unread.getState());
}

/** Shows the last known number again. If nothing could be counted since the login, it is the one from before. */
export async function repeatUnread(): Promise<void> {
  const mci = KovUser.mci;
  const count = sumOf(unread.getState()) ?? (await findCountMessagesChat(Number(mci)));
  if (KovUser.mci === mci) tellBadge(count);
}
