/*
 * Shows radio rows from `options` or from children and keeps the index of the selected one. Rows
 * register themselves in a map through the context, and the form's value is looked up there by
 * index. A press comes back through `select`, which stores the index, then informs the field and
 * the screen.
 */
import { Children, cloneElement, isValidElement, type ReactElement, useState } from 'react';
import { View } from 'react-native';
import { ChoiceGroup } from '@/design-system/components/choice/ChoiceGroup';
import type { FieldProps } from '../form/field-props';
import { useCheckedField } from '../form/useCheckedField';
import { useFieldMargins } from '../form/useFieldMargins';
import { useFollowed } from '../useFollowed';
import { KovRadioButton, type KovRadioButtonProps } from './KovRadioButton';
import { RadioChoiceContext, type RadioLook, type RadioOption } from './radio-choice';

export interface KovRadioGroupProps extends FieldProps, RadioLook {
  /** Alternatively, use `KovRadioButton` children. */
  options?: RadioOption[];
  /** Changing it changes the selection. Null removes it. */
  selectedIndex?: number | null;
  onSelect?(index: number, value: any, option: RadioOption): void;
}

/** A group of radio buttons. The form receives the selected value. */
export function KovRadioGroup(props: KovRadioGroupProps) {
  const { options, selectedIndex = null, onSelect, children } = props;
  const margins = useFieldMargins(props);
  const [chosen, setChosen] = useFollowed(selectedIndex);
  // One map for the group's whole life. Writing to it causes no render, which is fine because it
  // is read when the form asks for the value.
  const [rows] = useState(() => new Map<number, RadioOption>());
  const field = useCheckedField(props, {
    component: KovRadioGroup,
    isEmpty: chosen === null,
    // Undefined stands for no selection, and also for an index at which no row has registered.
    getValue: () => (chosen === null ? undefined : rows.get(chosen)?.value),
  });
  // Kept in state so that its identity never changes, otherwise the effect in each row would run
  // again after every render of the group. When rows swap indexes, React runs the cleanups before
  // the new effects, so a leaving row can't delete its successor's entry.
  const [join] = useState(() => (index: number, option: RadioOption) => {
    rows.set(index, option);
    return () => rows.delete(index);
  });

  function select(index: number, option: RadioOption) {
    setChosen(index);
    field.change();
    // The screen gets back its own object from `options`. For a child there is none, so it gets
    // the row's props.
    onSelect?.(index, option.value, options?.[index] ?? option);
  }

  return (
    <ChoiceGroup
      ref={field.ref}
      count={(options?.length ?? 0) + Children.count(children)}
      role="radiogroup"
      testPrefix="KOV_RADIO_GROUP"
      testID={props.testID}
      label={props.label}
      accessibilityLabel={props.accessibilityLabel}
      error={field.error}
      style={[margins, props.style]}
    >
      <RadioChoiceContext value={{ selectedIndex: chosen, invalid: Boolean(field.error), select, join }}>
        <View style={{ gap: 8 }}>
          {options?.map((option, index) => (
            <KovRadioButton
              key={`${index} ${option.text}`}
              {...option}
              disabled={props.disabled || option.disabled}
              index={index}
            />
          ))}
          {Children.map(children, (row, index) =>
            isValidElement(row)
              ? cloneElement(row as ReactElement<KovRadioButtonProps>, { index, ...(row.props as object) })
              : row,
          )}
        </View>
      </RadioChoiceContext>
    </ChoiceGroup>
  );
}
