import { MESSAGES_PATH, SMS_LINKS_PATH, TAB_HEADER } from '../../hosts';
import { nowAsks } from '../asking';
import type { Customer, User } from '../customers';
import type { Account } from '../ledger';
import { createRecords, type Records } from '../records';
import { withState } from '../undo';
import { header, type Letter } from './letters';
import { createLifetime } from './lifetime';

const COOKIE = 'KOV_SESSION';
/** In seconds. */
const YEAR = 31_536_000;

/** The phone asks for these by itself, also while nobody uses it. */
const BY_ITSELF = [MESSAGES_PATH, SMS_LINKS_PATH];

/** With which account somebody has logged in, if they have one. */
export interface Login {
  user: User;
  account?: Account;
}

/** The connection of one app to the bank, whether logged in or not. */
export interface Session {
  /** What the phone's cookie contains. It changes with the login. */
  id: string;
  customer?: Customer;
  user?: User;
  account?: Account;
  /** The id of the phone, as the login has sent it. */
  phone?: string;
  /** The browser's tab that has begun the session. */
  tab?: string;
  /** Tells phones apart, also before and after a login. */
  visitor(): string;
  /** Everybody who has logged in on this phone, until they remove their account from it. */
  logins: Login[];
  /** Data that features need until the session ends. */
  records: Records;
  /** If there are several users, the default is the first. */
  logIn(customer: Customer, user?: User, account?: Account, phone?: string): void;
  logOut(): void;
  /** When the session ends by itself. */
  lifetime: ReturnType<typeof createLifetime>;
  /** The session as it stays for an order that is carried out later. By then, somebody else may use the phone. */
  kept(): Session;
}

export function createSessions() {
  const open = new Map<string, Session>();
  /** By the ids of sessions that were logged out. Their phones send these until they get another. */
  const visitors = new Map<string, string>();
  const logins = new Map<string, Login[]>();

  /** `former` is the session of another tab. */
  function begin(id: string, visitor = id, tab?: string, former?: Session): Session {
    const own = { records: createRecords(), isKept: false };
    function keep() {
      if (!own.isKept) open.set(session.id, session); // only once, so that nothing opens it again after a logout
      own.isKept = true;
    }
    const session: Session = {
      id,
      tab,
      visitor() {
        keep();
        return visitor;
      },
      get logins() {
        return logins.get(visitor) ?? [];
      },
      set logins(those) {
        logins.set(visitor, those);
      },
      records(name, initial) {
        keep();
        return own.records(name, initial);
      },
      logIn(customer, user = customer.users[0], account = customer.accounts[0], phone = undefined) {
        if (session.user && session.user !== user) own.records = createRecords();
        Object.assign(session, { customer, user, account, phone });
        session.logins = [...session.logins, { user, account }];
        session.lifetime.logIn(user);
        nowAsks(user, phone, account);
        // Whoever has used this phone before may know its cookie. With that one, nobody is logged in.
        open.set(session.id, begin(session.id, visitor, tab));
        session.id = crypto.randomUUID();
        own.isKept = false;
        keep();
      },
      logOut() {
        former?.logOut();
        open.delete(session.id);
        visitors.set(session.id, visitor);
      },
      lifetime: createLifetime(),
      kept: () => withState({ ...session, records: own.records }, own.records),
    };
    return withState(session, own);
  }

  return {
    /**
     * Returns the sender's session, or a new one. Its cookie is only sent if the answer has kept something in the session. An app
     * begins with several requests at once. If each brought a cookie, a late one would replace that of the login.
     *
     * Another tab of the browser sends the same cookie. But it may still show somebody else's account, so nobody is logged in there.
     */
    of(letter: Letter): { session: Session; newCookie(): string | undefined } {
      const id = header(letter, 'Cookie')?.match(`${COOKIE}=([\\w-]+)`)?.[1] ?? '';
      if (open.get(id)?.lifetime.isOver()) open.get(id)?.logOut();
      const known = open.get(id);
      const tab = header(letter, TAB_HEADER);
      const isSame = known && known.tab === tab;
      const session = isSame ? known : begin(crypto.randomUUID(), known?.visitor() ?? visitors.get(id), tab, known);
      if (!BY_ITSELF.includes(new URL(letter.url).pathname)) session.lifetime.use();
      // The cookie stays when the browser closes, because it's also how the bank recognises the phone.
      const newCookie = () =>
        session.id !== id && open.has(session.id)
          ? `${COOKIE}=${session.id}; Path=/; HttpOnly; SameSite=Lax; Max-Age=${YEAR}`
          : undefined;
      return { session, newCookie };
    },
    /** Closes all sessions, as if the bank had been restarted. */
    endAll: () => open.clear(),
  };
}
