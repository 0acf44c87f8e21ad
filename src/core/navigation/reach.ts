/** Makes bundles in the background unreachable for touches and screen readers. */
export const useReach = (inFront: boolean, _isOpen: boolean) =>
  ({
    pointerEvents: inFront ? 'auto' : 'none',
    accessibilityElementsHidden: !inFront,
    importantForAccessibility: inFront ? 'auto' : 'no-hide-descendants',
  }) as const;

export const covered = { display: 'none' } as const;
