import type { Session } from './session';

const toldIn = ({ records }: Session) => records('told terms', () => new Map<string, string>());

/** Remembers what the customer reads about something that has other terms on other days, such as an exchange rate or a loan. */
export const tell = (session: Session, about: string, terms: unknown) => void toldIn(session).set(about, JSON.stringify(terms));

/** Nobody signs anything else than what they have last read. True if the customer hasn't asked about it on this phone. */
export const isAsTold = (session: Session, about: string, terms: unknown): boolean =>
  (toldIn(session).get(about) ?? JSON.stringify(terms)) === JSON.stringify(terms);
