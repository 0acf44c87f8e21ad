import { alertError, type Telling } from './run';
import { useFailureMessage } from './useFailureMessage';

/**
 * Tells what couldn't be loaded and has no place on the screen, in the words of `telling`. With `leave`, the customer leaves the screen
 * when they close the alert, unless the data have arrived in the meantime. While they read it, another failure doesn't add a second one.
 */
export const useErrorAlert = (error: Error | null | undefined, { leave, ...telling }: Telling = {}): void =>
  useFailureMessage(
    error ?? null,
    (failure, onClose) => alertError(failure, { ...telling, leave: onClose }),
    () => leave?.(),
  );
