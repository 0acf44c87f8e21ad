import { useEffect, useRef } from 'react';

/** Of several quick values only the last one is sent, once no other follows it for a while; at the latest when the screen goes. */
export function useLastOf<T>(send: (value: T) => void, delay: number) {
  const waiting = useRef<{ timer: ReturnType<typeof setTimeout>; value: T }>(undefined);
  const latest = useRef(send);
  latest.current = send;

  const forget = () => {
    clearTimeout(waiting.current?.timer);
    waiting.current = undefined;
  };
  const flush = () => {
    const { current } = waiting;
    forget();
    if (current) latest.current(current.value);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only at the end
  useEffect(() => flush, []);

  return {
    later(value: T) {
      forget();
      waiting.current = { value, timer: setTimeout(flush, delay) };
    },
    forget,
  };
}
