import { LoginEnded } from '@/core/errors';
import { currentLogin } from '@/core/user';

/**
 * For a wait on the phone that comes before a request. A request belongs to the login in which it starts, so after the wait
 * it would pass for the next customer's. This fails instead, as the wait for the bank does.
 */
export function inLogin<T>(waiting: Promise<T>): Promise<T> {
  const login = currentLogin();
  return waiting.finally(() => {
    if (login.isOver) throw new LoginEnded();
  });
}
