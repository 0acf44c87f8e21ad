import { pause } from '@/core/date';
import { LoginEnded, TIMEOUT_ERROR_MESSAGE } from '@/core/errors';
import { timeoutPromise } from '@/core/request';
import { currentLogin } from '@/core/user';

export interface Patience {
  /** Maximum number of requests. */
  count: number;
  /** Milliseconds between two requests. */
  interval: number;
  /** Time limit for all requests together, in milliseconds. After that it rejects as a time-out, even during a request. */
  within?: number;
}

/**
 * Repeats a request until its answer is good enough. It stops when the login ends. Returns the last answer, or rejects if the
 * last request failed.
 */
export function poll<A>(ask: () => Promise<A>, isEnough: (answer: A) => boolean, patience: Patience): Promise<A> {
  const { count, interval, within } = patience;
  const login = currentLogin();
  let isAwaited = true;

  async function askOn(left: number): Promise<A> {
    const asked = ask();
    const ends = await asked.then(isEnough, () => false);
    if (ends || left <= 1) return asked;
    await pause(interval);
    if (login.isOver) throw new LoginEnded();
    return isAwaited ? askOn(left - 1) : asked;
  }

  if (within === undefined) return askOn(count);
  return timeoutPromise(askOn(count), within, TIMEOUT_ERROR_MESSAGE).finally(() => {
    isAwaited = false;
  });
}
