import { useRef } from 'react';
import type { View } from 'react-native';
import { ChoiceGroup } from '@/design-system/components/choice/ChoiceGroup';
import { useField } from '@/design-system/components/field/useField';
import { NavigationLine, type NavigationLinePropsType } from '@/design-system/components/line/NavigationLine';

interface Props extends Omit<NavigationLinePropsType, 'description'> {
  chosen?: string;
  /** What customers read as long as they have chosen nothing, in red once they want to go on. */
  missing: string;
  /** They can also go on without it. */
  isOptional?: boolean;
}

/** A row of a form that opens a list, and then shows what was chosen. */
export function ChoiceLine({ chosen, missing, isOptional, ...line }: Props) {
  const ref = useRef<View>(null);
  const { error } = useField({ missing: isOptional ? undefined : missing }, { value: chosen, isEmpty: !chosen, ref });
  return (
    <ChoiceGroup
      ref={ref}
      role="group"
      accessibilityLabel={line.label}
      testPrefix="CHOICE_LINE"
      count={1}
      error={error}
      style={error ? { paddingBottom: 12 } : undefined}
    >
      <NavigationLine {...line} description={chosen ?? (error ? undefined : missing)} />
    </ChoiceGroup>
  );
}
