import { KovError } from '@/core/errors';
import { isRefusal } from '../task/uncertain';

export { isWrongPassword } from '../task/uncertain';

/** How an order ended. Only `done` may be shown as a success, and only `refused` as a failure. */
export type Ending<A> =
  | { kind: 'done'; answer: A }
  /** It is certain that the bank has done nothing: the order may be given again. */
  | { kind: 'refused'; error: KovError }
  /** The bank may have carried it out, or may still. `bankText` is what it said in place of an answer. */
  | { kind: 'unknown'; bankText?: string }
  /** The customer didn't go through with it, or has left the bank. There is nothing to show. */
  | { kind: 'given up' };

export const GIVEN_UP = { kind: 'given up' } as const;

/**
 * What a failure means once the order has left. A time-out, a lost line, 408, any 5xx and an answer that can't be read say
 * nothing of what the bank did, and neither does a fault of our own code.
 */
export function endingOfFailure(failure: unknown, refusals: string[] = []): Ending<never> {
  if (!(failure instanceof KovError)) {
    console.error(failure);
    return { kind: 'unknown' };
  }
  return isRefusal(failure, refusals) ? { kind: 'refused', error: failure } : { kind: 'unknown', bankText: failure.bankText };
}
