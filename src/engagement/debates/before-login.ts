import { findCountMessagesChat, saveAndUpdateCountMessagesChat } from '../conversation/unread';
import { consultUnreadMessagesNotLoggedIn } from './unread';

let formerMci: number | undefined;

/** How many messages wait for the customer whom the login shows. The stored count stands in where the bank isn't asked. */
export async function findUnreadBeforeLogin(mci: number): Promise<number> {
  const stored = await findCountMessagesChat(mci);
  const isForced = typeof stored !== 'number' || (formerMci !== undefined && formerMci !== mci);
  formerMci = mci;
  const told = await consultUnreadMessagesNotLoggedIn(mci, isForced);
  if (told === undefined) return typeof stored === 'number' ? stored : 0;
  await saveAndUpdateCountMessagesChat(mci, told);
  return told;
}
