/*
 * Opens a bottom sheet with one checkbox for each state and reports the choice on confirmation.
 * The list keeps its own state for display and passes changes out through onChange; the sheet
 * holds the latest selection in a plain variable until the button reads it.
 */
import { useState } from 'react';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';

interface Props {
  all: string[];
  initial: string[];
  onChange(ids: string[]): void;
}

function BatchControlCheckboxList({ all, initial, onChange }: Props) {
  const options = all.map((id) => ({ id, label: id }));
  const [checked, setChecked] = useState(new Set(initial));
  // Updates both copies: the set redraws the checkboxes, the array is what the button will apply.
  function check(ids: Set<string>) {
    setChecked(ids);
    onChange([...ids]);
  }
  return <CheckboxGroup borderless accessibilityLabel="Situação" options={options} checkedIds={checked} onCheck={check} />;
}

/** Offers `all` states. Selections only apply after the customer confirms them. */
export function openStatusSheet(all: string[], initial: string[], onApply: (states: string[]) => void) {
  // Starts as the initial selection, so confirming without a change applies that one again.
  let states = initial;
  const keep = (ids: string[]) => {
    states = ids;
  };
  const close = openBottomSheet({
    title: 'Filtrar por situação',
    children: <BatchControlCheckboxList all={all} initial={initial} onChange={keep} />,
    // close is assigned by the call that receives this handler, so it has to be read later, inside
    // the arrow function.
    onPressButton: () => close(),
    buttonGroupProps: { children: <Button key="apply" label="Aplicar" onPress={() => onApply(states)} /> },
  });
}
