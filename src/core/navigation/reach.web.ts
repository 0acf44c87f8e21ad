import { useLayoutEffect, useRef } from 'react';

/** Takes what lies under another bundle out of reach of touch, keyboard and screen reader; gives the focus back after. */
export function useReach(inFront: boolean) {
  const layer = useRef<any>(null);
  const focused = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    const element: HTMLElement = layer.current;
    if (!inFront && element.contains(document.activeElement)) focused.current = document.activeElement as HTMLElement;
    element.toggleAttribute('inert', !inFront);
    element.setAttribute('aria-hidden', String(!inFront));
    if (inFront) focused.current?.focus({ preventScroll: true });
  }, [inFront]);
  return { ref: layer };
}

/** For what nobody can see. It stays scrolled to its place. */
export const covered = { contentVisibility: 'hidden' } as object;
