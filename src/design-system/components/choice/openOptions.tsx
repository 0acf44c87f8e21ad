/*
 * Turns a request into a bottom sheet with one of four contents: a message if there are no
 * options, a view for many options, a short radio list, or checkboxes. The two single-choice views
 * hand over a set with one id, while the checkboxes keep their ticks in the sheet's state until
 * the button is pressed. Both ways end in `choose`, which reports the ids and then closes the
 * sheet by the id it was opened with.
 */
import { useState } from 'react';
import { createTranslationGettersByNamespace } from '../../translations';
import { Choice } from '../../translations/shared';
import { closeBottomSheet, openBottomSheet } from '../overlay/openBottomSheet';
import { Button } from '../press/Button';
import { CheckboxGroup } from './CheckboxGroup';
import { ManyOptions } from './ManyOptions';
import { OptionList } from './OptionList';
import type { Option } from './options';

interface Request {
  id: string;
  title?: string;
  options: Option[];
  chosen: Set<string>;
  /** Allows several options. They are reported once the customer confirms. */
  multiple?: boolean;
  /** Adds a search field with this hint, if there are enough options. */
  searchHint?: string;
  onChoose(ids: Set<string>): void;
  onDismiss?(): void;
}

const MANY = 60;
const WORTH_A_SEARCH = 12;

/** Lets the customer choose in a sheet. With a single choice the sheet closes at once. */
export function openOptions({ id, title, options, chosen, multiple, searchHint, onChoose, onDismiss }: Request) {
  const texts = createTranslationGettersByNamespace('SelectField').default;
  // A copy of the ticks outside the sheet's state, for the button to read. It starts as the given
  // set, so confirming without a tap reports that same set.
  let checked = chosen;

  function choose(ids: Set<string>) {
    onChoose(ids);
    closeBottomSheet(id);
  }

  if (options.length === 0) {
    openBottomSheet({ bottomSheetId: id, title, paragraph: Choice.default.no_options, onDismiss });
    return;
  }
  // With a search hint 13 options are enough to get here, without one it takes 61. Exactly 12 or
  // 60 still get the plain list below.
  if (!multiple && options.length > (searchHint ? WORTH_A_SEARCH : MANY)) {
    const children = (
      <ManyOptions
        options={options}
        chosen={chosen}
        searchHint={searchHint}
        onChoose={(chosenId) => choose(new Set([chosenId]))}
      />
    );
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
      // Runs on each render of the state, because `onPressButton` can see `checked` but not the
      // state. Without it the button would report the ticks that the sheet opened with.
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
      children: <Button label={texts.button_label} />,
    },
    onPressButton: () => choose(checked),
  });
}
