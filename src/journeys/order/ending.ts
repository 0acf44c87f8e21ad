import { isRefusal, KovError } from '@/core/errors';

/** The bank has carried out the order. */
export interface Done<A> {
  kind: 'done';
  answer: A;
}

/** How an order ended. Only show a success for `done`, and only a failure for `refused`. */
export type Ending<A> =
  | Done<A>
  /** The bank certainly hasn't done anything, so the customer may try again. */
  | { kind: 'refused'; error: KovError }
  /**
   * The bank may have carried out the order, or may still do so. `bankText` is its message, if there was one. `perhapsDone` means that it has
   * refused the order, perhaps because it's already done.
   */
  | ({ kind: 'unknown' } & Pick<KovError, 'bankText' | 'perhapsDone'>)
  /** The customer cancelled or logged out, or the session has expired. Don't show anything. */
  | { kind: 'given up' };

export const GIVEN_UP = { kind: 'given up' } as const;

/**
 * Converts an error after sending into an ending. Only the bank's own refusal proves that nothing was done. All other errors,
 * bugs in our own code too, don't tell whether the bank has carried out the order.
 */
export function endingOfFailure(failure: unknown): Ending<never> {
  if (!(failure instanceof KovError)) {
    console.error(failure);
    return { kind: 'unknown' };
  }
  return isRefusal(failure)
    ? { kind: 'refused', error: failure }
    : { kind: 'unknown', bankText: failure.bankText, perhapsDone: failure.perhapsDone };
}
