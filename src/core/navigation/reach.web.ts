import { useLayoutEffect, useRef } from 'react';
import { SLIDING_TIME } from './slide-props';

/** Takes what lies under another bundle out of reach of touch, keyboard and screen reader; gives the focus back after. */
export function useReach(inFront: boolean, isOpen: boolean) {
  const layer = useRef<any>(null);
  const focused = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    const element: HTMLElement = layer.current;
    element.setAttribute('aria-hidden', String(!inFront));
    if (inFront) {
      element.removeAttribute('inert');
      focused.current?.focus({ preventScroll: true });
      return;
    }
    if (element.contains(document.activeElement)) {
      focused.current = document.activeElement as HTMLElement;
      focused.current.blur();
    }
    const shut = () => element.setAttribute('inert', '');
    if (!isOpen) return shut();
    // That makes the browser style and paint the whole layer again, so it waits for the one that slides in and takes the touches.
    const timer = setTimeout(shut, SLIDING_TIME);
    return () => clearTimeout(timer);
  }, [inFront, isOpen]);
  return { ref: layer };
}

/** For what nobody can see. It stays scrolled to its place. */
export const covered = { contentVisibility: 'hidden' } as object;
