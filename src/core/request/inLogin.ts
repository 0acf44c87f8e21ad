import { LoginEnded } from '@/core/errors';
import { currentLogin } from '@/core/user';

/**
 * Wrap anything in this that you wait for on the phone before sending a request. A request belongs to the customer who is logged
 * in when it starts; after a logout during the wait, that would be the next one. This throws `LoginEnded` instead.
 */
export function inLogin<T>(waiting: Promise<T>): Promise<T> {
  const login = currentLogin();
  return waiting.finally(() => {
    if (login.isOver) throw new LoginEnded();
  });
}
