import { longestWord } from '../../narrow';
import { createStyles, textStyle } from '../../theme';

/** The texts of a row, in both kits. */
export const LineStyles = createStyles((tokens) => ({
  label: { ...textStyle(16, '500'), color: tokens.ColorTextDefault },
  /** A second line, and the label of a value that is only read. */
  detail: { ...textStyle(14), color: tokens.ColorTextSoft },
  value: { ...textStyle(15, '600'), color: tokens.ColorTextDefault },
  // A label and its value. A value that finds no room at the right goes below.
  pair: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: tokens.SizeSpaceSemiregular,
    rowGap: tokens.SizeSpaceTiny,
  },
  /** Keeps its one line as long as it can. */
  left: { flexGrow: 1, flexShrink: 1 },
  /** Takes more lines before it sends the value below. */
  yieldingLeft: { flexGrow: 1, flexShrink: 1, minWidth: 96, flexBasis: longestWord(112) },
  right: { flexShrink: 1, maxWidth: '100%' },
}));
