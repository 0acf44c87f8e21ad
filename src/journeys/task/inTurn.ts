import { inLogin } from '@/core/request';

/** Returns a function that runs tasks one at a time, in the order in which it gets them. A failed one doesn't stop the next. */
export function inTurn() {
  let last: Promise<unknown> = Promise.resolve();
  return <T>(task: () => Promise<T>): Promise<T> => {
    const next = inLogin(last).then(task);
    last = next.catch(() => {});
    return next;
  };
}
