import type { ReactNode } from 'react';
import { type AccessibilityRole, Platform, type StyleProp } from 'react-native';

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
  const accessible = props.accessible ?? acessible;
  const label = props.accessibilityLabel ?? acessibilityLabel;
  // A browser speaks a label only of what has a role. An "img" is spoken as one thing, without what it holds.
  const needsRole = Platform.OS === 'web' && label && !props.accessibilityRole;
  return {
    accessible,
    accessibilityLabel: label,
    accessibilityHint,
    accessibilityRole: props.accessibilityRole as AccessibilityRole | undefined,
    role: needsRole ? (accessible ? ('img' as const) : ('group' as const)) : undefined,
    importantForAccessibility,
    'aria-hidden': importantForAccessibility === 'no-hide-descendants' || undefined,
    testID,
  };
}
