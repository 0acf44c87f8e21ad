/*
 * Lets the user tick several rows and hands the values of the ticked ones to the form and to
 * `onCheck`. The selection is kept as a set of row indexes, which `valuesOf` turns into values
 * when they are needed. A tap goes through `press`, which stops at the maximum, while the minimum
 * is enforced by the field's check.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { countOf } from '@/core/text';
import { ChoiceGroup } from '@/design-system/components/choice/ChoiceGroup';
import { toggleChoice } from '@/design-system/selection';
import type { FieldProps } from '../form/field-props';
import { useCheckedField } from '../form/useCheckedField';
import { useFieldMargins } from '../form/useFieldMargins';
import { ChoiceRow } from './ChoiceRow';
import type { RowTexts } from './RowLines';

export interface KovCheckBoxGroupProps extends FieldProps {
  /** The group's title. */
  text?: string;
  items: (RowTexts & { value: any; checked?: boolean })[] | null;
  /** With fewer options checked, the form can't be submitted. */
  minChecked?: number;
  /** Once this many are checked, further taps do nothing. */
  maxChecked?: number;
  onCheck?(values: any[]): void;
}

const options = (count: number) => countOf(count, 'opção', 'opções');

/** A list of checkboxes. The form receives the values of the checked ones. */
export function KovCheckBoxGroup(props: KovCheckBoxGroupProps) {
  const { minChecked = 0, maxChecked, onCheck } = props;
  const items = props.items ?? []; // servers send null for an empty list
  const margins = useFieldMargins(props);
  // `checked` on an item counts just for the first render. Since the set holds indexes, reordering
  // the items later would leave the ticks at their old places.
  const [checked, setChecked] = useState<ReadonlySet<number>>(
    () => new Set(items.flatMap((item, index) => (item.checked ? [index] : []))),
  );
  // The result follows the order of the items and not that of the taps: c ticked before a still
  // gives a, c.
  const valuesOf = (places: ReadonlySet<number>) => items.filter((_, index) => places.has(index)).map(({ value }) => value);
  const tooFew = minChecked > 0 ? `Escolha pelo menos ${options(minChecked)}` : '';
  // `requiredMsg` stands before the spread so that a message from the screen replaces it.
  const field = useCheckedField(
    { requiredMsg: tooFew, ...props },
    {
      component: KovCheckBoxGroup,
      isEmpty: checked.size === 0,
      getValue: () => valuesOf(checked),
      // Covers a group that isn't empty but still short, such as one tick where two are needed.
      check: () => (checked.size < minChecked ? tooFew : ''),
    },
  );

  function press(index: number) {
    const next = toggleChoice(checked, index, { multiple: true, max: maxChecked });
    // A toggle adds or removes one index, so an equal size means that the maximum refused the tap.
    if (next.size === checked.size) return;
    setChecked(next);
    field.change();
    // `checked` still holds the old set until the next render, so the values are taken from
    // `next`.
    onCheck?.(valuesOf(next));
  }

  return (
    <ChoiceGroup
      ref={field.ref}
      count={items.length}
      role="group"
      testPrefix="KOV_CHECK_BOX_GROUP"
      testID={props.testID}
      label={props.text ?? props.label}
      accessibilityLabel={props.accessibilityLabel}
      hint={maxChecked && maxChecked < items.length ? `Escolha até ${options(maxChecked)}` : undefined}
      error={field.error}
      style={[margins, props.style]}
    >
      <View style={{ gap: 8 }}>
        {items.map((item, index) => (
          <ChoiceRow
            key={`${index} ${item.text}`}
            {...item}
            kind="checkbox"
            boxed
            chosen={checked.has(index)}
            invalid={Boolean(field.error)}
            disabled={props.disabled}
            onPress={() => press(index)}
          />
        ))}
      </View>
    </ChoiceGroup>
  );
}
