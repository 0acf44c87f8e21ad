import { useState } from 'react';
import { createTranslationGettersByNamespace } from '../../translations';
import { List } from '../line/List';
import { closeBottomSheet, openBottomSheet } from '../overlay/openBottomSheet';
import { Button } from '../press/Button';
import { CheckboxGroup } from './CheckboxGroup';
import { OptionList } from './OptionList';
import { OptionRow } from './OptionRow';
import type { Option } from './options';

interface Request {
  /** Of the sheet. */
  id: string;
  title?: string;
  options: Option[];
  chosen: Set<string>;
  /** Several can be chosen, and count when they are confirmed. */
  multiple?: boolean;
  onChoose(ids: Set<string>): void;
  onDismiss?(): void;
}

/** Of more options only those near the screen are drawn. */
const MANY = 60;

/** Lets the customer choose in a sheet, which closes with the choice. */
export function openOptions({ id, title, options, chosen, multiple, onChoose, onDismiss }: Request) {
  let checked = chosen;

  function choose(ids: Set<string>) {
    onChoose(ids);
    closeBottomSheet(id);
  }

  if (!multiple && options.length > MANY) {
    const row = ({ item }: { item: Option }) => (
      <OptionRow
        kind="radio"
        option={item}
        chosen={chosen.has(item.id)}
        onPress={(chosenId) => choose(new Set([chosenId]))}
        borderless
      />
    );
    const children = <List data={options} keyExtractor={(option) => option.id} renderItem={row} />;
    openBottomSheet({ bottomSheetId: id, title, onDismiss, scrollable: false, children });
    return;
  }
  if (!multiple) {
    openBottomSheet({
      bottomSheetId: id,
      title,
      onDismiss,
      children: (
        <OptionList
          testID="SELECT_FIELD_LIST_TEST_ID"
          kind="radio"
          options={options}
          chosen={chosen}
          onPress={(chosenId) => choose(new Set([chosenId]))}
          borderless
        />
      ),
    });
    return;
  }
  openBottomSheet({
    bottomSheetId: id,
    title,
    onDismiss,
    useStateHandler() {
      const [checkedIds, setCheckedIds] = useState(checked);
      checked = checkedIds;
      return { states: { checkedIds }, setStates: { setCheckedIds } };
    },
    children: ({ states, setStates }) => (
      <CheckboxGroup
        testID="SELECT_FIELD_CHECKBOX_GROUP_TEST_ID"
        accessibilityLabel={title}
        options={options}
        checkedIds={states.checkedIds}
        onCheck={setStates.setCheckedIds}
        borderless
      />
    ),
    buttonGroupProps: {
      children: <Button label={createTranslationGettersByNamespace('SelectField').default.button_label} />,
    },
    onPressButton: () => choose(checked),
  });
}
