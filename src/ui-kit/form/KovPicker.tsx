/*
 * Keeps the selected value and derives the item from it at each render, so a value without a
 * matching item counts as empty. Pressing the box hands the items to `openOptions` as string ids;
 * the chosen id is turned back into an item, stored, and announced to the field and then to the
 * screen. Callbacks that the sheet needs after a new render go through the `latest` ref.
 */
import { useEffect, useId, useRef, useState } from 'react';
import { openOptions } from '@/design-system/components/choice/openOptions';
import { PickerBox } from '@/design-system/components/field/PickerBox';
import { type Held, useHandle } from '../held';
import { useDropGone } from '../useDropGone';
import { useFollowed } from '../useFollowed';
import type { FieldProps } from './field-props';
import { type CheckedFieldHandle, useCheckedField } from './useCheckedField';
import { useFieldMargins } from './useFieldMargins';

type Value = string | number;

export interface PickerItem {
  value: Value;
  label: string;
  [more: string]: any;
}

export interface KovPickerHandle extends CheckedFieldHandle {
  /** Selects a value without calling `onValueChange`. */
  setPickerValue(value: Value): void;
  clearValue(): void;
}

export interface KovPickerProps extends FieldProps, Held<KovPickerHandle> {
  items: PickerItem[] | null;
  selectedValue?: Value | null;
  /** Used if there is no `selectedValue`. */
  value?: Value | null;
  onValueChange?(value: any, item?: PickerItem): void;
  /** If false, an initial value isn't reported. */
  onInitCallValueChange?: boolean;
  placeholder?: string;
  placeholderText?: string;
}

/**
 * Compared as strings, because the sheet returns ids as strings: the id "7" finds an item whose
 * value is 7. Null and undefined match no item, while 0 can.
 */
const isSame = (item: PickerItem, value?: Value | null) => value != null && String(item.value) === String(value);

/** Shows the selected item. Tapping it opens all items in a sheet. The form receives the whole item. */
export function KovPicker(props: KovPickerProps) {
  const { label, onValueChange, onInitCallValueChange = true, placeholderText, placeholder } = props;
  const items = props.items ?? []; // servers send null for an empty list
  const [value, setValue] = useFollowed(props.selectedValue ?? props.value);
  const [isOpen, setIsOpen] = useState(false);
  const sheet = useId();
  const margins = useFieldMargins(props);
  const chosen = items.find((item) => isSame(item, value));
  const field = useCheckedField(props, { component: KovPicker, isEmpty: !chosen, getValue: () => chosen });

  useHandle(props, { ...field.handle, setPickerValue: setValue, clearValue: () => setValue(undefined) });
  // Runs once, after mounting. If the items arrive later, the item that then becomes selected
  // isn't reported here.
  useEffect(() => {
    if (chosen && onInitCallValueChange) onValueChange?.(chosen.value, chosen);
  }, []);

  useDropGone(Boolean(chosen), () => setValue(undefined));

  // The sheet may still be open when this component has new properties.
  const latest = useRef({ onValueChange, field });
  latest.current = { onValueChange, field };

  function open() {
    setIsOpen(true);
    // Tells a dismissal after a choice from one without. Only the latter counts as leaving the
    // field, so `leave` isn't called on top of `change`.
    let isChosen = false;
    openOptions({
      id: sheet,
      title: label || placeholderText || placeholder,
      options: items.map((item) => ({ id: String(item.value), label: item.label })),
      chosen: new Set(chosen && [String(chosen.value)]),
      onChoose([id]) {
        // `items` is the list from the time of opening, so the id is looked up in the same list
        // that the sheet shows.
        const item = items.find((each) => isSame(each, id));
        isChosen = true;
        setValue(item?.value);
        latest.current.field.change();
        latest.current.onValueChange?.(item?.value, item);
      },
      onDismiss() {
        setIsOpen(false);
        if (!isChosen) latest.current.field.leave();
      },
    });
  }

  return (
    <PickerBox
      {...field.box}
      label={label || undefined}
      text={chosen?.label ?? ''}
      placeholder={placeholderText ?? placeholder ?? 'Selecione'}
      isOpen={isOpen}
      onPress={open}
      style={[margins, props.style]}
    />
  );
}
