import { Children, isValidElement, type ReactNode } from 'react';
import { reportActivity } from '@/core/ports';
import type { Box } from '../box';

/** Reports what was pressed by its label. Labels without letters aren't reported, because they may be keys of a password. */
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
