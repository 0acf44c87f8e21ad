import { useEffect, useRef } from 'react';
import { currentLogin, type Login } from '@/core/user';

/** Of several quick values only the last one is sent, once no other follows it for a while; at the latest when the screen goes. */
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: only at the end
  useEffect(() => flush, []);

  return {
    later(value: T) {
      forget();
      waiting.current = { value, login: currentLogin(), timer: setTimeout(flush, delay) };
    },
    forget,
  };
}
