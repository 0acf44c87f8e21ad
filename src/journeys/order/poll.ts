import { LoginEnded, TIMEOUT_ERROR_MESSAGE } from '@/core/errors';
import { timeoutPromise } from '@/core/request';
import { currentLogin } from '@/core/user';

export interface Patience {
  /** How often it is asked at most. */
  count: number;
  /** Milliseconds between two questions. */
  interval: number;
  /** Milliseconds for all questions together. After them it fails as a time-out, also in the middle of a question. */
  within?: number;
}

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/**
 * Asks the bank again and again until an answer will do, one question at a time, and never beyond the login. Gives the last
 * answer, or fails as the last question did.
 */
export function poll<A>(ask: () => Promise<A>, isEnough: (answer: A) => boolean, patience: Patience): Promise<A> {
  const { count, interval, within } = patience;
  const login = currentLogin();
  let isAwaited = true;

  async function askOn(left: number): Promise<A> {
    const asked = ask();
    const ends = await asked.then(isEnough, () => false);
    if (ends || left <= 1) return asked;
    await wait(interval);
    if (login.isOver) throw new LoginEnded();
    return isAwaited ? askOn(left - 1) : asked;
  }

  if (within === undefined) return askOn(count);
  return timeoutPromise(askOn(count), within, TIMEOUT_ERROR_MESSAGE).finally(() => {
    isAwaited = false;
  });
}
