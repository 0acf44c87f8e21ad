import { ScrollView, View } from 'react-native';
import { createStyles, useStyles } from '../../theme';
import { ChoiceGroup } from './ChoiceGroup';
import type { GroupProps } from './options';
import { SelectButtonsItem } from './SelectButtonsItem';
import { useChoice } from './useChoice';

export interface SelectButtonsPropsType extends Omit<GroupProps, 'borderless'> {
  checkedIds?: Set<string>;
  /** Called when the choice changes. */
  onSelect?(ids: Set<string>): void;
  multiple?: boolean;
  /** Wraps the buttons onto several rows. Otherwise they are in one row that scrolls sideways. */
  stacked?: boolean;
}

export const SelectButtonsStyles = createStyles((tokens) => ({
  // Up to the screen's edge, so that it doesn't cut off buttons next to an empty margin.
  scroll: { marginHorizontal: -tokens.SizeSpaceRegular },
  row: { gap: tokens.SizeSpaceSmall, paddingHorizontal: tokens.SizeSpaceRegular },
  stacked: { flexDirection: 'row', flexWrap: 'wrap', gap: tokens.SizeSpaceSmall },
}));
export type SelectButtonsStylesType = ReturnType<typeof SelectButtonsStyles>;

/** For short options next to each other. */
export function SelectButtons({ checkedIds, onSelect, multiple = false, stacked, ...props }: SelectButtonsPropsType) {
  const styles = useStyles(SelectButtonsStyles);
  const { ref, options, chosen, error, press } = useChoice(props, {
    given: checkedIds,
    multiple,
    onChoose: (ids) => onSelect?.(ids),
  });
  const buttons = options.map((option, index) => (
    <View key={option.id} testID={`SELECT_BUTTONS_ITEM_TEST_ID_${index}`}>
      <SelectButtonsItem
        label={option.label}
        selected={chosen.has(option.id)}
        disabled={props.disabled || option.disabled}
        onPress={() => press(option.id)}
      />
    </View>
  ));
  return (
    <ChoiceGroup {...props} ref={ref} count={options.length} role="group" error={error} testPrefix="SELECT_BUTTONS">
      {stacked ? (
        <View testID="SELECT_BUTTONS_STACKED_CONTAINER_VIEW_TEST_ID" style={styles.stacked}>
          {buttons}
        </View>
      ) : (
        <ScrollView
          keyboardShouldPersistTaps="handled"
          horizontal
          showsHorizontalScrollIndicator={false}
          testID="SELECT_BUTTONS_SCROLL_VIEW_TEST_ID"
          style={styles.scroll}
          contentContainerStyle={styles.row}
        >
          {buttons}
        </ScrollView>
      )}
    </ChoiceGroup>
  );
}
