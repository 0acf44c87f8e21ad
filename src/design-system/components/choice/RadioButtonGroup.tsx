/*
 * Joins a list of radio buttons to the common group frame, and translates between the single id of
 * its props and the collections of ids that `useChoice` works with.
 */
import { ChoiceGroup } from './ChoiceGroup';
import { OptionList } from './OptionList';
import type { GroupProps } from './options';
import { useChoice } from './useChoice';

export interface RadioButtonGroupPropsType extends GroupProps {
  selectedId?: string;
  /** Called when another option is chosen. */
  onSelect?(id: string): void;
}

export function RadioButtonGroup({ selectedId, onSelect, borderless, ...props }: RadioButtonGroupPropsType) {
  // `10` is passed on as `['10']`, and a missing id as `undefined`. An id that no option has
  // leaves all of them unchecked.
  const { ref, options, chosen, error, press } = useChoice(props, {
    given: selectedId == null ? undefined : [selectedId],
    // Only the first reported id is handed on.
    onChoose: ([id]) => onSelect?.(id),
  });
  return (
    <ChoiceGroup {...props} ref={ref} count={options.length} role="radiogroup" error={error} testPrefix="RADIO_BUTTON_GROUP">
      <OptionList
        kind="radio"
        options={options}
        chosen={chosen}
        onPress={press}
        disabled={props.disabled}
        invalid={Boolean(error)}
        borderless={borderless}
        itemTestID="RADIO_BUTTON_GROUP_ITEM_TEST_ID"
      />
    </ChoiceGroup>
  );
}
