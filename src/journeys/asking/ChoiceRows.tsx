import { type ReactNode, useRef } from 'react';
import type { View } from 'react-native';
import { ChoiceGroup } from '@/design-system/components/choice/ChoiceGroup';
import { useField } from '@/design-system/components/field/useField';

interface Props {
  label: string;
  isChosen: boolean;
  /** What customers read if they go on without a choice. */
  missing: string;
  children: ReactNode;
}

/** Lists of a form in which customers have to choose something. */
export function ChoiceRows({ label, isChosen, missing, children }: Props) {
  const ref = useRef<View>(null);
  const { error } = useField({ missing }, { value: isChosen, isEmpty: !isChosen, ref });
  return (
    <ChoiceGroup
      ref={ref}
      role="group"
      accessibilityLabel={label}
      testPrefix="CHOICE_ROWS"
      count={1}
      error={error}
      style={{ gap: 12 }}
    >
      {children}
    </ChoiceGroup>
  );
}
