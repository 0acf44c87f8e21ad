import { cleanErrorText, customerText, KovError } from '@/core/errors';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { alertError } from '@/journeys/task/run';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { wayOut } from '@/journeys/task/wayOut';

/** Removes technical prefixes from the servers' messages. */
export const handleErrorMessage = (failure: unknown) => cleanErrorText(customerText(failure));

const worded = new WeakMap<object, unknown>();

/** For data that a screen loads, because the error is shown on the screen itself: `useAnswer(inOwnWords(getBill), { id })`. */
export function inOwnWords<F extends (...input: any[]) => Promise<unknown>>(load: F): F {
  const inWords = async (...input: unknown[]) => {
    try {
      return await load(...input);
    } catch (failure) {
      if (failure instanceof KovError) failure.message = handleErrorMessage(failure);
      throw failure;
    }
  };
  // The same function must always be returned, because answers are cached under it.
  if (!worded.has(load)) worded.set(load, inWords);
  return worded.get(load) as F;
}

/** Shows an error in a sheet. */
export function tellFailure(failure: Error) {
  if (failure instanceof Unconfirmed || wayOut(failure)) return alertError(failure);
  tellInSheet({ id: 'checkout/failure', icon: 'ui-warning', title: 'Ops...', text: handleErrorMessage(failure), close: 'OK' });
}
