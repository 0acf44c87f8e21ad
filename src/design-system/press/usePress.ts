import { useRef } from 'react';
import { rememberPressed } from '../overlay/focus';

/**
 * A press handler that ignores a second press within `debounceTime` ms, so that nothing starts twice.
 * 0 takes every press. A handler that gives false has started nothing, as a form that refuses: the next press counts.
 */
export function usePress<E extends { currentTarget?: unknown }>(
  onPress: ((event: E) => unknown) | undefined,
  debounceTime: number,
) {
  const taken = useRef(Number.NEGATIVE_INFINITY);
  return (event: E) => {
    const now = performance.now();
    if (now - taken.current < debounceTime) return;
    taken.current = now;
    rememberPressed(event?.currentTarget);
    if (onPress?.(event) === false) taken.current = Number.NEGATIVE_INFINITY;
  };
}
