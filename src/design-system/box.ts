import type { ReactNode } from 'react';
import type { AccessibilityRole, StyleProp } from 'react-native';

export interface A11y {
  accessible?: boolean;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  accessibilityRole?: string;
  importantForAccessibility?: 'auto' | 'yes' | 'no' | 'no-hide-descendants';
  testID?: string;
}

/** What every component takes. */
export interface Box extends A11y {
  style?: StyleProp<any>;
  children?: ReactNode;
}

/** The part of a component's properties that belongs on its outermost view. */
export function a11y(props: A11y) {
  const { accessibilityHint, importantForAccessibility, testID } = props;
  // Older screens misspell two of them.
  const { acessible, acessibilityLabel } = props as { acessible?: boolean; acessibilityLabel?: string };
  return {
    accessible: props.accessible ?? acessible,
    accessibilityLabel: props.accessibilityLabel ?? acessibilityLabel,
    accessibilityHint,
    accessibilityRole: props.accessibilityRole as AccessibilityRole | undefined,
    importantForAccessibility,
    'aria-hidden': importantForAccessibility === 'no-hide-descendants' || undefined,
    testID,
  };
}
