import { useEffect, useEffectEvent, useRef } from 'react';
import { alertError } from './run';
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
export function useLeaveAfterError(error: Error | null, leave: () => void, { title, text }: Words = {}): void {
  const latest = useRef(error);
  const tell = useEffectEvent((failure: Error) =>
    alertError(text ? inOtherWords(failure, { text }) : failure, title, () => latest.current && leave()),
  );
  useEffect(() => {
    latest.current = error;
    if (error) tell(error);
  }, [error]);
}
