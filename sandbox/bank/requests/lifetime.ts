import type { User } from '../customers';
import type { Password } from './passwords';

/** Without a request, in milliseconds. Somebody else may pick up the phone. */
const LONGEST_PAUSE = 10 * 60_000;
/** Since the login. Somebody else may have got hold of the session, and keep it busy. */
const LONGEST_LOGIN = 4 * 3_600_000;
const NEW_FOR = 5 * 60_000;

/** Real time, because in tests customers stay logged in while days pass. */
const now = () => performance.now();

export function createLifetime() {
  const own: { usedAt: number; begunAt: number; user?: User; password?: Password } = { usedAt: now(), begunAt: now() };
  const hasPassword = () => own.user?.passwords[8] === own.password;
  return {
    use() {
      own.usedAt = now();
    },
    logIn: (user: User) => void Object.assign(own, { user, password: user.passwords[8], begunAt: now() }),
    /** Whether the customer has only just logged in, and still holds the phone. */
    isNew: () => now() < own.begunAt + NEW_FOR,
    isOver: () =>
      now() > own.usedAt + LONGEST_PAUSE || (own.user !== undefined && now() > own.begunAt + LONGEST_LOGIN) || !hasPassword(),
    /** Whoever changes or blocks their password only ends their other sessions. */
    outlast<T>(act: () => T): T {
      const isOpen = hasPassword();
      try {
        return act();
      } finally {
        if (isOpen) own.password = own.user?.passwords[8];
      }
    },
  };
}
