import { findCountMessagesChat, saveAndUpdateCountMessagesChat } from '../conversation/unread';
import { consultUnreadMessagesNotLoggedIn } from './unread';

/** Survives the logout, because it's needed on the login screen, where all customers of this phone can be chosen. */
let formerMci: number | undefined;

/**
 * The number of unread messages for the customer on the login screen. If the bank isn't asked again or doesn't answer, the stored
 * number is used.
 */
export async function findUnreadBeforeLogin(mci: number): Promise<number> {
  const stored = await findCountMessagesChat(mci);
  const isForced = typeof stored !== 'number' || (formerMci !== undefined && formerMci !== mci);
  formerMci = mci;
  const told = await consultUnreadMessagesNotLoggedIn(mci, isForced);
  if (told === undefined) return typeof stored === 'number' ? stored : 0;
  await saveAndUpdateCountMessagesChat(mci, told);
  return told;
}
