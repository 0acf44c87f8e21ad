import { isSignedByTwo } from '../asking';
import { refuse, refuseForGood } from './refuse';
import type { Session } from './session';

const toldIn = ({ records }: Session) => records('told terms', () => new Map<string, string>());

/**
 * Remembers what the customer reads about something that has other terms on other days, or after other orders, such as an exchange rate, a
 * loan or a refund.
 */
export const noteTold = (session: Session, about: string, terms: unknown) =>
  void toldIn(session).set(about, JSON.stringify(terms));

/**
 * For an order whose request doesn't repeat the terms. Nobody signs anything else than what they have last read, so it's refused if the
 * terms have changed since. Without a session, or if the customer hasn't asked about them on this phone, nobody has read any.
 */
export function checkTold(
  session: Session | undefined,
  about: string,
  terms: unknown,
  title: string,
  advice = 'Volte e confira o novo valor.',
) {
  const told = session && toldIn(session).get(about);
  if (told === undefined || told === JSON.stringify(terms)) return;
  // A colleague who signs later can't go back. The order ends, and the company has to give it again.
  throw isSignedByTwo()
    ? refuseForGood(title, { providencia: 'Faça a ordem de novo.' })
    : refuse(422, title, { providencia: advice });
}
