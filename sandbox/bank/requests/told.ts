import { refuse } from './refuse';
import type { Session } from './session';

const toldIn = ({ records }: Session) => records('told terms', () => new Map<string, string>());

/**
 * Remembers what the customer reads about something that has other terms on other days, or after other orders, such as an exchange rate, a
 * loan or a refund.
 */
export const tell = (session: Session, about: string, terms: unknown) => void toldIn(session).set(about, JSON.stringify(terms));

/** Nobody signs anything else than what they have last read. True if the customer hasn't asked about it on this phone. */
export const isAsTold = (session: Session, about: string, terms: unknown): boolean =>
  (toldIn(session).get(about) ?? JSON.stringify(terms)) === JSON.stringify(terms);

/** For an order whose request doesn't repeat the terms: refuses it if they have changed since the customer has read them. */
export function checkTold(
  session: Session,
  about: string,
  terms: unknown,
  title: string,
  advice = 'Volte e confira o novo valor.',
) {
  if (!isAsTold(session, about, terms)) throw refuse(422, title, { providencia: advice });
}
