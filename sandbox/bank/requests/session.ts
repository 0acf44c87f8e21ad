import type { Customer, User } from '../customers';
import type { Account } from '../ledger';
import { createRecords, type Records } from '../records';
import { header, type Letter } from './letters';

const COOKIE = 'KOV_SESSION';

/** The connection of one app to the bank, whether logged in or not. */
export interface Session {
  customer?: Customer;
  user?: User;
  /** The current account. */
  account?: Account;
  /** Data that features need until the session ends. */
  records: Records;
  /** If there are several users, the default is the first. */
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
    /** Returns the sender's session, or a new one with the cookie to set. */
    of(letter: Letter): { session: Session; cookie?: string } {
      const id = header(letter, 'Cookie')?.match(`${COOKIE}=([\\w-]+)`)?.[1];
      const known = id && open.get(id);
      if (known) return { session: known };
      const fresh = crypto.randomUUID();
      return { session: begin(fresh), cookie: `${COOKIE}=${fresh}; Path=/; HttpOnly; SameSite=Lax` };
    },
    /** Closes all sessions, as if the bank had been restarted. */
    endAll: () => open.clear(),
  };
}
