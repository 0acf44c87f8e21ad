import { useEffect, useEffectEvent } from 'react';
import { alertError } from './run';
import { inOtherWords } from './wayOut';

interface Words {
  title?: string;
  /** Replaces the error's message. */
  text?: string;
}

/**
 * For screens that are useless without their data: shows why it couldn't be loaded, and leaves the screen when the customer closes
 * the alert. If only a new login can help, the alert leads there instead.
 */
export function useLeaveAfterError(error: Error | null, leave: () => void, { title, text }: Words = {}): void {
  const tell = useEffectEvent((failure: Error) => alertError(text ? inOtherWords(failure, { text }) : failure, title, leave));
  useEffect(() => {
    if (error) tell(error);
  }, [error]);
}
