/** Properties that take what lies under another bundle out of reach of touch and screen reader. */
export const useReach = (inFront: boolean, _isOpen: boolean) =>
  ({
    pointerEvents: inFront ? 'auto' : 'none',
    accessibilityElementsHidden: !inFront,
    importantForAccessibility: inFront ? 'auto' : 'no-hide-descendants',
  }) as const;

/** For what nobody can see. */
export const covered = { display: 'none' } as const;
