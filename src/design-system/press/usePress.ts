import { useRef } from 'react';
import { rememberPressed } from '../overlay/focus';

/**
 * A press handler that ignores a second press within `debounceTime` ms, so that nothing starts twice.
 * 0 takes every press.
 */
export function usePress<E extends { currentTarget?: unknown }>(onPress: ((event: E) => void) | undefined, debounceTime: number) {
  const taken = useRef(Number.NEGATIVE_INFINITY);
  return (event: E) => {
    const now = performance.now();
    if (now - taken.current < debounceTime) return;
    taken.current = now;
    rememberPressed(event?.currentTarget);
    onPress?.(event);
  };
}
