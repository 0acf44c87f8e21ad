import type { ReactNode } from 'react';
import { type AccessibilityRole, Platform, type StyleProp } from 'react-native';
import { markGaps } from '@/core/text';
import { inLanguage } from './translations/language';

export interface A11y {
  accessible?: boolean;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  accessibilityRole?: string;
  importantForAccessibility?: 'auto' | 'yes' | 'no' | 'no-hide-descendants';
  testID?: string;
}

/** Properties that every component accepts. */
export interface Box extends A11y {
  style?: StyleProp<any>;
  children?: ReactNode;
}

/** The hidden part of "R$ ***" or "••••8-9". Screen readers would say "asterisk, asterisk, asterisk". */
const HIDDEN = /[*•]{2,}/g;

/** Picks the accessibility properties, which belong on the component's outermost view. */
export function a11y(props: A11y) {
  const { accessibilityHint, importantForAccessibility, testID } = props;
  // Older screens misspell these two names.
  const { acessible, acessibilityLabel } = props as { acessible?: boolean; acessibilityLabel?: string };
  const accessible = props.accessible ?? acessible;
  const label = props.accessibilityLabel ?? acessibilityLabel;
  const spoken = label && markGaps(label.replace(/(?<=••)(?=\d)/g, ' ')).replace(HIDDEN, inLanguage('oculto', 'hidden'));
  // In a browser, a label is only read aloud if the element has a role. "img" makes it a single element, so its content isn't
  // read as well.
  const needsRole = Platform.OS === 'web' && label && !props.accessibilityRole;
  const role = accessible ? ('img' as const) : ('group' as const);
  return {
    accessible,
    // Android goes on reading a label that is taken away, such as a hidden amount. An empty one replaces it.
    accessibilityLabel: spoken || (Platform.OS === 'android' ? '' : undefined),
    accessibilityHint,
    accessibilityRole: props.accessibilityRole as AccessibilityRole | undefined,
    role: needsRole ? role : undefined,
    importantForAccessibility,
    'aria-hidden': importantForAccessibility === 'no-hide-descendants' || undefined,
    testID,
  };
}

/**
 * For texts and pictures, which are always read as one element. On Android they mustn't be `accessible`: a row or button leaves
 * out what is accessible inside it, and would have no name.
 */
export function leafA11y(props: Box) {
  const parts = [props.children].flat();
  const text = parts.every((part) => typeof part === 'string') ? parts.join('') : '';
  const leaf = { ...props, accessibilityLabel: props.accessibilityLabel ?? (text.match(HIDDEN) ? text : undefined) };
  return a11y(Platform.OS === 'android' ? leaf : { accessible: true, ...leaf });
}
