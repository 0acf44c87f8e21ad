import { alertError } from './run';
import { useFailureMessage } from './useFailureMessage';

/**
 * For what a screen can do without: shows why it couldn't be loaded. While the customer reads the alert, another failure doesn't add
 * a second one.
 */
export const useErrorAlert = (error?: Error | null, title?: string): void =>
  useFailureMessage(
    error ?? null,
    (failure, onClose) => alertError(failure, title, onClose),
    () => {},
  );
