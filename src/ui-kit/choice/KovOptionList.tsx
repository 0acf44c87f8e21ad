import { useEffect, useId, useRef, useState } from 'react';
import { PickerBox } from '@/design-system/components/field/PickerBox';
import type { FieldProps } from '../form/field-props';
import { type CheckedFieldHandle, useCheckedField } from '../form/useCheckedField';
import { useFieldMargins } from '../form/useFieldMargins';
import { type Held, useHandle } from '../held';
import { KovModal, showOnStack } from '../overlays/KovModal';
import { useFollowed } from '../useFollowed';
import { OptionSearch } from './OptionSearch';
import type { ListOption, OptionSection } from './option-sections';
import { type OptionSearchHandle, useOptionSearch } from './useOptionSearch';

export interface KovOptionListHandle extends CheckedFieldHandle {
  OptionListSearchScreenRef: OptionSearchHandle;
}

export interface KovOptionListProps extends FieldProps, Held<KovOptionListHandle> {
  title?: string;
  options: OptionSection[] | null;
  selectedOption?: ListOption | null;
  onOptionSelection?(option: ListOption): void;
  /** Not used any more, since the search opens above the screen. */
  navigation?: any;
  searchPlaceholder?: string;
  onChangeSearchText?(text: string): void;
  /** The options are banks: shows each one's logo, or its first letter if the logo isn't known. */
  showIcon?: boolean;
  /** Set it while the options are being loaded. */
  showLoading?: boolean;
  grayLabel?: boolean;
}

const noOptions: OptionSection[] = [];

/** For long lists: opens a full screen with a search. The form receives the whole option. */
export function KovOptionList(props: KovOptionListProps) {
  const { title = props.label, selectedOption = null, showLoading, showIcon } = props;
  const margins = useFieldMargins(props);
  const options = props.options ?? noOptions; // servers send null for an empty list
  const id = `options ${useId()}`;
  const [isOpen, setIsOpen] = useState(false);
  const [chosen, setChosen] = useFollowed(selectedOption);
  const search = useOptionSearch(options, props.onChangeSearchText);
  const field = useCheckedField(
    { ...props, label: title },
    {
      component: KovOptionList,
      isEmpty: !chosen,
      getValue: () => chosen ?? undefined,
    },
  );
  useHandle(props, { ...field.handle, OptionListSearchScreenRef: search.handle });

  const hasChosen = useRef(false);
  function select(option: ListOption) {
    hasChosen.current = true;
    KovModal.closeModal(id);
    setChosen(option);
    field.change();
    props.onOptionSelection?.(option);
  }

  function closed() {
    setIsOpen(false);
    if (!hasChosen.current) field.leave();
  }

  // The search screen is an overlay, which this component's render doesn't update by itself.
  useEffect(() => {
    if (!isOpen) return;
    const screen = (
      <OptionSearch
        title={title}
        placeholder={props.searchPlaceholder}
        sections={search.sections}
        search={search.handle}
        chosen={chosen}
        showIcon={showIcon}
        onSelect={select}
        onClose={() => KovModal.closeModal(id)}
      />
    );
    showOnStack(id, screen, { position: 'full', accessibilityLabel: title, onClosed: closed });
  });
  useEffect(() => () => KovModal.closeModal(id), [id]);

  function open() {
    hasChosen.current = false;
    search.handle.performSearch('', false);
    setIsOpen(true);
  }

  return (
    <PickerBox
      {...field.box}
      label={title}
      disabled={props.disabled || showLoading}
      text={chosen?.texto ?? ''}
      placeholder={showLoading ? 'Carregando...' : 'Selecione'}
      isOpen={isOpen}
      onPress={open}
      style={[margins, props.style]}
    />
  );
}
