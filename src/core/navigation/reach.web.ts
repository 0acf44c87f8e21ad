import { useLayoutEffect, useRef } from 'react';
import { SLIDING_TIME } from './slide-props';

/**
 * Makes bundles in the background unreachable for touches, keyboard and screen readers. Returns the focus when the bundle is in
 * front again.
 */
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
    // This forces the browser to restyle and repaint the whole layer. So it waits until the new bundle, which takes the touches
    // anyway, has slid in.
    const timer = setTimeout(shut, SLIDING_TIME);
    return () => clearTimeout(timer);
  }, [inFront, isOpen]);
  return { ref: layer };
}

/** Hides a layer that nobody can see. Unlike `display: none`, it keeps its scroll position. */
export const covered = { contentVisibility: 'hidden' } as object;
