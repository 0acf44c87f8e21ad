import { useRef } from 'react';
import { forgetPress, isRepeated, rememberPress } from '@/core/ports';

/** Two taps within this time were meant as one, in milliseconds. */
const DOUBLE_TAP = 300;

/**
 * Ignores a second press within `debounceTime` ms, so that nothing starts twice. 0 accepts every press. If the handler returns
 * false, nothing has started (for example because a form has errors), and the next press counts.
 *
 * A button can turn into another one, such as "Consultar" into "Incluir". `purpose` says what a press does now. After a change,
 * only a double tap is ignored.
 */
export function usePress<E extends { currentTarget?: unknown }>(
  onPress: ((event: E) => unknown) | undefined,
  debounceTime: number,
  purpose?: string,
) {
  const element = useRef<{ pressedTo?: string }>({}).current;
  return (event: E) => {
    if (isRepeated(element, element.pressedTo === purpose ? debounceTime : Math.min(debounceTime, DOUBLE_TAP))) return;
    element.pressedTo = purpose;
    rememberPress(element, event?.currentTarget);
    if (onPress?.(event) === false) forgetPress();
  };
}
