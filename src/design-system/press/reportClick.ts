import { Children, isValidElement, type ReactNode } from 'react';
import { reportActivity } from '@/core/ports';
import type { Box } from '../box';

/** Tells the application what was pressed, by its name. A name without a letter may be a key of a password. */
export function reportClick({ accessibilityLabel, accessibilityRole, testID, children }: Box) {
  const label = accessibilityLabel ?? firstText(children);
  if (label && /[a-z]/i.test(label)) {
    reportActivity({ kind: 'click', label, props: { accessibilityLabel, accessibilityRole, testID } });
  }
}

function firstText(node: ReactNode): string | undefined {
  for (const child of Children.toArray(node)) {
    const text = isValidElement<{ children?: ReactNode }>(child) ? firstText(child.props.children) : child;
    if (typeof text === 'string' && text) return text;
  }
  return undefined;
}
