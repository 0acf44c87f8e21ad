import { alertError } from './run';
import { useFailureMessage } from './useFailureMessage';
import { inOtherWords } from './wayOut';

interface Words {
  title?: string;
  /** Replaces the error's message. */
  text?: string;
}

/**
 * For screens that are useless without their data: shows why it couldn't be loaded, and leaves the screen when the customer closes
 * the alert. If only a new login can help, the alert leads there instead. Customers whose data have arrived in the meantime stay.
 */
export const useLeaveAfterError = (error: Error | null, leave: () => void, { title, text }: Words = {}): void =>
  useFailureMessage(
    error,
    (failure, onClose) => alertError(text ? inOtherWords(failure, { text }) : failure, title, onClose),
    () => leave(),
  );
