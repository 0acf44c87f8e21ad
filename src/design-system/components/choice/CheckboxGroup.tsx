/*
 * Joins a list of checkboxes to the common group frame. The props go through `useChoice`, and the
 * options, chosen ids, error and `press` it returns are drawn by `OptionList` inside
 * `ChoiceGroup`.
 */
import { ChoiceGroup } from './ChoiceGroup';
import { OptionList } from './OptionList';
import type { GroupProps } from './options';
import { useChoice } from './useChoice';

export interface CheckboxGroupPropsType extends GroupProps {
  checkedIds?: Set<string>;
  /** Called with all options that are checked now. */
  onCheck?(ids: Set<string>): void;
}

export function CheckboxGroup({ checkedIds, onCheck, borderless, ...props }: CheckboxGroupPropsType) {
  const { ref, options, chosen, error, press } = useChoice(props, {
    given: checkedIds,
    multiple: true,
    onChoose: (ids) => onCheck?.(ids),
  });
  // `error` stands after the spread, so the one from `useChoice` replaces the one in the props.
  // `borderless` was taken out before, because only the rows use it.
  return (
    <ChoiceGroup {...props} ref={ref} count={options.length} role="group" error={error} testPrefix="CHECKBOX_GROUP">
      <OptionList
        kind="checkbox"
        options={options}
        chosen={chosen}
        onPress={press}
        disabled={props.disabled}
        invalid={Boolean(error)}
        borderless={borderless}
        itemTestID="CHECKBOX_GROUP_ITEM_TEST_ID"
      />
    </ChoiceGroup>
  );
}
