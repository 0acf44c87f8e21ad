import { longestWord } from '../../narrow';
import { createStyles, textStyle } from '../../theme';

/** Text styles of rows, for both kits. */
export const LineStyles = createStyles((tokens) => ({
  label: { ...textStyle(16, '500'), color: tokens.ColorTextDefault },
  /** For a second line, and for the label of a value that can't be changed. */
  detail: { ...textStyle(14), color: tokens.ColorTextSoft },
  value: { ...textStyle(15, '600'), color: tokens.ColorTextDefault },
  // Label and value. If the value doesn't fit at the right, it moves below the label.
  pair: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: tokens.SizeSpaceSemiregular,
    rowGap: tokens.SizeSpaceTiny,
  },
  /** Stays on one line as long as possible. */
  left: { flexGrow: 1, flexShrink: 1 },
  /** Wraps onto more lines before the value has to move below. */
  yieldingLeft: { flexGrow: 1, flexShrink: 1, minWidth: 96, flexBasis: longestWord(112) },
  // If only the left side could shrink, phones would never move this one below.
  right: { flexShrink: 1, maxWidth: '100%' },
  /** For a value whose status isn't the default. */
  valueColors: {
    positive: tokens.ColorFinancialValuePositive,
    negative: tokens.ColorFinancialValueNegative,
  } as Record<string, string | undefined>,
}));
