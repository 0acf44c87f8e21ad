import type { Customer, User } from '../customers';
import type { Account } from '../ledger';
import { createRecords, type Records } from '../records';
import { header, type Letter } from './letters';

const COOKIE = 'KOV_SESSION';

/** One application that talks to the bank, logged in or not. */
export interface Session {
  customer?: Customer;
  user?: User;
  /** The account in use. */
  account?: Account;
  /** What features keep between two requests. It goes when the session does. */
  records: Records;
  /** Puts the customer, and of several users the named one, into this session. */
  logIn(customer: Customer, user?: User, account?: Account): void;
  logOut(): void;
}

export function createSessions() {
  const open = new Map<string, Session>();

  function begin(id: string): Session {
    const session: Session = {
      records: createRecords(),
      logIn(customer, user = customer.users[0], account = customer.accounts[0]) {
        if (session.customer && session.customer !== customer) session.records = createRecords();
        Object.assign(session, { customer, user, account });
      },
      logOut: () => void open.delete(id),
    };
    open.set(id, session);
    return session;
  }

  return {
    /** The sender's session, with the cookie to set when it is a new one. */
    of(letter: Letter): { session: Session; cookie?: string } {
      const id = header(letter, 'Cookie')?.match(`${COOKIE}=([\\w-]+)`)?.[1];
      const known = id && open.get(id);
      if (known) return { session: known };
      const fresh = crypto.randomUUID();
      return { session: begin(fresh), cookie: `${COOKIE}=${fresh}; Path=/; HttpOnly; SameSite=Lax` };
    },
    /** Ends all sessions, as a bank does that starts anew. */
    endAll: () => open.clear(),
  };
}
