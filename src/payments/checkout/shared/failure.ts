import { cleanErrorText, customerText, KovError } from '@/core/errors';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { wayToNewLogin } from '@/journeys/task/expired';
import { alertError } from '@/journeys/task/run';
import { Unconfirmed } from '@/journeys/task/uncertain';

/** The checkout's servers put technical words before their messages. */
export const handleErrorMessage = (failure: unknown) => cleanErrorText(customerText(failure));

/** For what a screen loads: its failure is shown in place of the content. */
export const inOwnWords = <T>(loading: Promise<T>): Promise<T> =>
  loading.catch((failure) => {
    if (failure instanceof KovError) failure.message = handleErrorMessage(failure);
    throw failure;
  });

/** The checkout's error sheet. */
export function tellFailure(failure: Error) {
  if (failure instanceof Unconfirmed || wayToNewLogin(failure)) return alertError(failure);
  tellInSheet({ id: 'checkout/failure', icon: 'ui-warning', title: 'Ops...', text: handleErrorMessage(failure), close: 'OK' });
}
