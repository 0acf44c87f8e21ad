import { useEffect, useId, useRef, useState } from 'react';
import type { View } from 'react-native';
import { useValue } from '../../form';
import { hasSameIds } from '../../selection';
import { createTranslationGettersByNamespace } from '../../translations';
import type { FieldFrameProps } from '../field/FieldBase';
import { PickerBox } from '../field/PickerBox';
import { useField } from '../field/useField';
import { openOptions } from './openOptions';
import type { Option } from './options';

export interface SelectFieldPropsType extends FieldFrameProps {
  optionsList: Option[] | null;
  /** The id of the chosen option or, with `multipleSelection`, a set of ids. */
  value?: any;
  /** Called when the choice changes. */
  onSelect?(id: any): void;
  /** Title of the sheet with the options. */
  optionsListTitle?: string;
  /** Placeholder while nothing is chosen. */
  selectionLabel?: string;
  multipleSelection?: boolean;
  /** Hint of the search field that appears above a long list. */
  searchHint?: string;
}

/** Shows the chosen option. Tapping it opens all options in a sheet. */
export function SelectField(props: SelectFieldPropsType) {
  const { optionsList, value, onSelect, optionsListTitle, selectionLabel, multipleSelection, searchHint, ...frame } = props;
  const texts = createTranslationGettersByNamespace('SelectField').default;
  const id = `SELECT_FIELD_OPTION_SELECTION_LIST_ID${useId()}`;
  const box = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  const [given, setValue] = useValue(value, undefined);

  const ids: unknown[] = multipleSelection ? [...(given ?? [])] : [given];
  // Some screens use numbers as ids.
  const options = optionsList ?? []; // servers send null for an empty list
  const matching = options.filter((option) => ids.some((each) => String(each) === String(option.id)));
  // Some lists name an entry twice, for example a customer's e-mail address.
  const chosen = multipleSelection ? matching : matching.slice(0, 1);
  const chosenIds = new Set(chosen.map((option) => option.id));
  const field = useField(frame, { value: multipleSelection ? chosenIds : chosen[0]?.id, isEmpty: chosen.length === 0, ref: box });

  // The sheet may still be open when this component has a new `onSelect`.
  const report = useRef(onSelect);
  useEffect(() => {
    report.current = onSelect;
  });

  function open() {
    setOpen(true);
    openOptions({
      id,
      title: optionsListTitle ?? frame.label,
      options,
      chosen: chosenIds,
      multiple: multipleSelection,
      searchHint,
      onChoose(next) {
        if (hasSameIds(next, chosenIds)) return;
        const newValue = multipleSelection ? next : [...next][0];
        setValue(newValue);
        field.change();
        report.current?.(newValue);
      },
      onDismiss() {
        setOpen(false);
        field.leave();
      },
    });
  }

  return (
    <PickerBox
      testID="SELECT_FIELD_FORM_FIELD_BASE_TEST_ID"
      {...frame}
      boxRef={box}
      error={field.error}
      text={chosen.length > 1 ? `${chosen.length} ${texts.selected_items}` : (chosen[0]?.label ?? '')}
      placeholder={selectionLabel ?? texts.selection}
      isOpen={isOpen}
      onPress={open}
    />
  );
}
