import { useLayoutEffect } from 'react';
import { Keyboard } from 'react-native';

/** Makes bundles in the background unreachable for touches and screen readers, and closes their keyboard. */
export function useReach(inFront: boolean, _isOpen: boolean) {
  useLayoutEffect(() => {
    if (!inFront) Keyboard.dismiss();
  }, [inFront]);
  return {
    pointerEvents: inFront ? 'auto' : 'none',
    accessibilityElementsHidden: !inFront,
    importantForAccessibility: inFront ? 'auto' : 'no-hide-descendants',
  } as const;
}

export const covered = { display: 'none' } as const;
