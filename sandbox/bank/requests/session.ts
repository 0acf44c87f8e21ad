import { TAB_HEADER } from '../../hosts';
import { nowAsks } from '../asking';
import type { Customer, User } from '../customers';
import type { Account } from '../ledger';
import { createRecords, type Records } from '../records';
import { withState } from '../undo';
import { header, type Letter } from './letters';

const COOKIE = 'KOV_SESSION';
/** In seconds. */
const YEAR = 31_536_000;

/** The connection of one app to the bank, whether logged in or not. */
export interface Session {
  customer?: Customer;
  user?: User;
  /** The current account. */
  account?: Account;
  /** The id of the phone, as the login has sent it. */
  phone?: string;
  /** Tells phones apart, also before and after a login. */
  visitor(): string;
  /** Data that features need until the session ends. */
  records: Records;
  /** If there are several users, the default is the first. */
  logIn(customer: Customer, user?: User, account?: Account, phone?: string): void;
  logOut(): void;
  /** The same session, as it stays for an order that is carried out later. By then, somebody else may use the phone. */
  kept(): Session;
}

export function createSessions() {
  /** With the browser's tab that has begun the session. */
  const open = new Map<string, { session: Session; tab?: string }>();
  /** By the ids of sessions that were logged out. Their phones send these until they get another. */
  const visitors = new Map<string, string>();

  /** `former` is the id that the phone has sent, if any. */
  function begin(id: string, former = id, tab?: string): Session {
    const visitor = visitors.get(former) ?? open.get(former)?.session.visitor() ?? id;
    const own = { records: createRecords(), isKept: false };
    function keep() {
      if (!own.isKept) open.set(id, { session, tab }); // only once, so that nothing opens it again after a logout
      own.isKept = true;
    }
    const session: Session = {
      visitor() {
        keep();
        return visitor;
      },
      records(name, initial) {
        keep();
        return own.records(name, initial);
      },
      logIn(customer, user = customer.users[0], account = customer.accounts[0], phone = undefined) {
        if (session.user && session.user !== user) own.records = createRecords();
        Object.assign(session, { customer, user, account, phone });
        nowAsks(user, phone, account);
        keep();
      },
      logOut() {
        for (const each of [id, former]) {
          open.delete(each);
          visitors.set(each, visitor);
        }
      },
      kept: () => withState({ ...session, records: own.records }, own.records),
    };
    return withState(session, own);
  }

  return {
    /**
     * Returns the sender's session, or a new one. Its cookie is only sent if the answer has kept something in the session. An app
     * begins with several requests at once. If each brought a cookie, a late one would replace that of the login.
     *
     * Another tab of the same browser sends the same cookie. But there somebody else may still see their account, so it's a stranger here.
     */
    of(letter: Letter): { session: Session; newCookie(): string | undefined } {
      const id = header(letter, 'Cookie')?.match(`${COOKIE}=([\\w-]+)`)?.[1];
      const tab = header(letter, TAB_HEADER);
      const known = id && open.get(id);
      if (known && known.tab === tab) return { session: known.session, newCookie: () => undefined };
      const fresh = crypto.randomUUID();
      // It stays when the browser closes, because it's also how the bank recognises the phone.
      const newCookie = () =>
        open.has(fresh) ? `${COOKIE}=${fresh}; Path=/; HttpOnly; SameSite=Lax; Max-Age=${YEAR}` : undefined;
      return { session: begin(fresh, id, tab), newCookie };
    },
    /** Closes all sessions, as if the bank had been restarted. */
    endAll: () => open.clear(),
  };
}
