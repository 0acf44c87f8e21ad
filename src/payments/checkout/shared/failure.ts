import { cleanErrorText, customerText, KovError } from '@/core/errors';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { wayToNewLogin } from '@/journeys/task/expired';
import { alertError } from '@/journeys/task/run';
import { Unconfirmed } from '@/journeys/task/uncertain';

/** Removes technical prefixes from the servers' messages. */
export const handleErrorMessage = (failure: unknown) => cleanErrorText(customerText(failure));

/** For data that a screen loads, because the error is shown on the screen itself. */
export const inOwnWords = <T>(loading: Promise<T>): Promise<T> =>
  loading.catch((failure) => {
    if (failure instanceof KovError) failure.message = handleErrorMessage(failure);
    throw failure;
  });

/** Shows an error in a sheet. */
export function tellFailure(failure: Error) {
  if (failure instanceof Unconfirmed || wayToNewLogin(failure)) return alertError(failure);
  tellInSheet({ id: 'checkout/failure', icon: 'ui-warning', title: 'Ops...', text: handleErrorMessage(failure), close: 'OK' });
}
