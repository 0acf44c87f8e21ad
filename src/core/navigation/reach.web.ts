import { useLayoutEffect, useRef } from 'react';
import { AccessibilityUtil } from '@/core/device';
import { SLIDING_TIME } from './slide-props';

/**
 * Makes screens and bundles in the background unreachable for touches, keyboard and screen readers. When they are in front again,
 * the focus is where it was, or at the title if that element is gone.
 */
export function useReach(inFront: boolean, isOpen: boolean) {
  const layer = useRef<any>(null);
  const focused = useRef<HTMLElement>(null);
  const wasCovered = useRef(false);
  useLayoutEffect(() => {
    const element: HTMLElement = layer.current;
    element.setAttribute('aria-hidden', String(!inFront));
    if (inFront) {
      element.removeAttribute('inert');
      focused.current?.focus({ preventScroll: true });
      if (wasCovered.current && !element.contains(document.activeElement)) {
        AccessibilityUtil.focusOnView(element.querySelector('h1:not([inert] *)'));
      }
      return;
    }
    wasCovered.current = true;
    if (element.contains(document.activeElement)) focused.current?.blur();
    const shut = () => element.setAttribute('inert', '');
    if (!isOpen) return shut();
    // This forces the browser to restyle and repaint the whole layer. So it waits until the new bundle, which takes the touches
    // anyway, has slid in.
    const timer = setTimeout(shut, SLIDING_TIME);
    return () => clearTimeout(timer);
  }, [inFront, isOpen]);
  return {
    ref: layer,
    // Noted at once, because a loader may have the focus when the next screen opens.
    onFocus({ target }: { target: any }) {
      focused.current = target;
    },
  };
}

/** Hides a layer that nobody can see. Unlike `display: none`, it keeps its scroll position. */
export const covered = { contentVisibility: 'hidden' } as object;
