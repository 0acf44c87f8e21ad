/*
 * Draws one `OptionRow` for each option, in the given order, and compares ids with `chosen` to
 * mark them.
 */
import { View } from 'react-native';
import { createStyles, useStyles } from '../../theme';
import { OptionRow } from './OptionRow';
import type { Option } from './options';

interface Props {
  kind: 'radio' | 'checkbox';
  options: Option[];
  chosen: ReadonlySet<string>;
  onPress(id: string): void;
  disabled?: boolean;
  invalid?: boolean;
  borderless?: boolean;
  /** Prefix of each option's test id, followed by its position. */
  itemTestID?: string;
  testID?: string;
}

/**
 * `close` has to come after `options` in the style array, so that its gap of 0 wins for rows
 * without borders.
 */
const OptionListStyles = createStyles((tokens) => ({ options: { gap: tokens.SizeSpaceSmall }, close: { gap: 0 } }));

export function OptionList({ options, chosen, itemTestID, testID, ...row }: Props) {
  const styles = useStyles(OptionListStyles);
  // An option's own test id goes first. Otherwise the first row gets
  // `CHECKBOX_GROUP_ITEM_TEST_ID_0`, for example.
  return (
    <View testID={testID} style={[styles.options, row.borderless && styles.close]}>
      {options.map((option, index) => (
        <OptionRow
          key={option.id}
          {...row}
          option={option}
          chosen={chosen.has(option.id)}
          testID={option.testID ?? (itemTestID && `${itemTestID}_${index}`)}
        />
      ))}
    </View>
  );
}
