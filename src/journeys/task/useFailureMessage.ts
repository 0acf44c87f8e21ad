import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * For screens that customers leave because their data couldn't be loaded. `tell` shows the failure, and calls `onClose` when the
 * customer has read it. There is only one message at a time, although the request may fail again behind it, for example when the
 * customer returns to the app. And nobody is led away if the data have arrived in the meantime, or if another message has already
 * led away.
 */
export function useFailureMessage(
  error: Error | null,
  tell: (failure: Error, onClose: () => void) => unknown,
  leave: (failure: Error) => void,
): void {
  const latest = useRef(error);
  const isOpen = useRef(false);
  const show = useEffectEvent((failure: Error) => {
    isOpen.current = true;
    tell(failure, () => {
      isOpen.current = false;
      if (latest.current) leave(latest.current);
    });
  });
  useEffect(() => {
    latest.current = error;
    if (error && !isOpen.current) show(error);
    return () => {
      latest.current = null;
    };
  }, [error]);
}
