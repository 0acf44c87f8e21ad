import { useRef } from 'react';
import { rememberPressed } from '../overlay/focus';

/**
 * Ignores a second press within `debounceTime` ms, so that nothing starts twice. 0 accepts every press. If the handler returns
 * false, nothing has started (for example because a form has errors), and the next press counts.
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
