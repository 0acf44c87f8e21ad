import { useRef } from 'react';
import { forgetPress, isRepeated, rememberPress } from '@/core/ports';
import { rememberPressed } from '../overlay/focus';

/**
 * Ignores a second press within `debounceTime` ms, so that nothing starts twice. 0 accepts every press. If the handler returns
 * false, nothing has started (for example because a form has errors), and the next press counts.
 */
export function usePress<E extends { currentTarget?: unknown }>(
  onPress: ((event: E) => unknown) | undefined,
  debounceTime: number,
) {
  const element = useRef({}).current;
  return (event: E) => {
    if (isRepeated(element, debounceTime)) return;
    rememberPress(element);
    rememberPressed(event?.currentTarget);
    if (onPress?.(event) === false) forgetPress();
  };
}
