import { useEffect, useEffectEvent, useRef } from 'react';
import { useInFront } from '@/ui-kit/useInFront';

/**
 * For what a screen couldn't load. `tell` shows the failure, and calls `onClose` when the customer has read it; `leave` is for screens
 * that are useless without their data. There is only one message at a time, although the request may fail again behind it, for example
 * when the customer returns to the app. Customers who have left the screen don't get the message, and if it's only covered by others,
 * they get it when they return. And nobody is led away if the data have arrived in the meantime, or if another message has already led
 * away.
 */
export function useFailureMessage(
  error: Error | null,
  tell: (failure: Error, onClose: () => void) => unknown,
  leave: (failure: Error) => void,
): void {
  const isInFront = useInFront();
  const latest = useRef(error);
  const told = useRef<Error>(undefined);
  const isOpen = useRef(false);
  const show = useEffectEvent((failure: Error) => {
    told.current = failure;
    isOpen.current = true;
    tell(failure, () => {
      isOpen.current = false;
      if (latest.current) leave(latest.current);
    });
  });
  useEffect(() => {
    latest.current = error;
    if (error && error !== told.current && isInFront && !isOpen.current) show(error);
    return () => {
      latest.current = null;
    };
  }, [error, isInFront]);
}
