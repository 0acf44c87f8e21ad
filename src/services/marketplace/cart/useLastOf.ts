import { useEffect, useRef } from 'react';
import { currentLogin, type Login } from '@/core/user';

/** If a value changes quickly, sends only the last one after a pause, or at the latest when the screen closes. */
export function useLastOf<T>(send: (value: T) => void, delay: number) {
  const waiting = useRef<{ timer: ReturnType<typeof setTimeout>; value: T; login: Login }>(undefined);
  const latest = useRef(send);
  latest.current = send;

  const forget = () => {
    clearTimeout(waiting.current?.timer);
    waiting.current = undefined;
  };
  const flush = () => {
    const { current } = waiting;
    forget();
    if (current && !current.login.isOver) latest.current(current.value);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only when the screen closes
  useEffect(() => flush, []);

  return {
    later(value: T) {
      forget();
      waiting.current = { value, login: currentLogin(), timer: setTimeout(flush, delay) };
    },
    forget,
  };
}
