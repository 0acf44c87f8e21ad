import { useEffect, useEffectEvent, useRef } from 'react';
import { useInFront } from '@/ui-kit/useInFront';
import { alertError, type Telling } from './run';

/**
 * Tells what couldn't be loaded and has no place on the screen, in the words of `telling`. With `leave`, the customer leaves the screen
 * when they close the alert, unless the data have arrived in the meantime.
 *
 * While they read it, another failure doesn't add a second one. Customers who have left the screen don't get the alert, and if it's only
 * covered by others, they get it when they return.
 */
export function useErrorAlert(error: Error | null | undefined, { again, leave, ...telling }: Telling = {}): void {
  const isInFront = useInFront();
  const latest = useRef(error);
  const told = useRef<Error>(undefined);
  const isOpen = useRef(false);
  const show = useEffectEvent((failure: Error) => {
    told.current = failure;
    isOpen.current = true;
    const closing = (next?: () => void) => () => {
      isOpen.current = false;
      if (latest.current) next?.();
    };
    alertError(failure, { ...telling, again: again && closing(again), leave: closing(leave) });
  });
  useEffect(() => {
    latest.current = error;
    if (error && error !== told.current && isInFront && !isOpen.current) show(error);
    return () => {
      latest.current = null;
    };
  }, [error, isInFront]);
}
