import { findCountMessagesChat, saveAndUpdateCountMessagesChat } from '../conversation/unread';
import { consultUnreadMessagesNotLoggedIn } from './unread';

/** Survives the logout, because it's needed on the login screen, where all customers of this phone can be chosen. */
let formerMci: number | undefined;

/**
 * The number of unread messages for the customer on the login screen. Before a login the bank only counts those in the debates. For
 * all others, or if it isn't asked again or doesn't answer, the stored number is used.
 */
export async function findUnreadBeforeLogin(mci: number): Promise<number> {
  const stored = await findCountMessagesChat(mci);
  const isForced = typeof stored !== 'number' || (formerMci !== undefined && formerMci !== mci);
  formerMci = mci;
  const told = await consultUnreadMessagesNotLoggedIn(mci, isForced);
  if (told !== undefined) await saveAndUpdateCountMessagesChat(mci, { debates: told });
  const count = await findCountMessagesChat(mci);
  return typeof count === 'number' ? count : 0;
}
