import { View } from 'react-native';
import { LineStyles } from '@/design-system/components/line/line-styles';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { KovText } from '../basics/KovText';
import { RowLine } from '../row/RowLine';

/** Up to four lines of text, each with an optional text at the right. */
export interface RowTexts {
  text?: string;
  textRight?: string;
  /** Red, for money that was paid. */
  textRightColor?: 'danger';
  secondLabel?: string;
  secondLabelRight?: string;
  thirdLabel?: string;
  thirdLabelRight?: string;
  fourthLabel?: string;
  fourthLabelRight?: string;
}

/** Only the lines that have a text. */
export const linesOf = (row: RowTexts) =>
  [
    [row.text, row.textRight],
    [row.secondLabel, row.secondLabelRight],
    [row.thirdLabel, row.thirdLabelRight],
    [row.fourthLabel, row.fourthLabelRight],
  ].filter(([left, right]) => left || right);

/** A row's texts as a screen reader reads them. */
export const readLines = (row: RowTexts) =>
  linesOf(row)
    .map((line) => line.filter(Boolean).join(' '))
    .join(', ');

const RowLinesStyles = createStyles((tokens) => ({
  lines: { flex: 1, gap: 2 },
  first: textStyle(16),
  firstRight: LineStyles(tokens).value,
  danger: { color: tokens.ColorTextCritical },
  other: LineStyles(tokens).detail,
}));

export function RowLines(row: RowTexts) {
  const styles = useStyles(RowLinesStyles);
  const firstRight = [styles.firstRight, row.textRightColor && styles[row.textRightColor]];
  return (
    <View style={styles.lines}>
      {linesOf(row).map(([left, right], index) => (
        <RowLine
          key={`${index} ${left}`}
          label={<KovText style={index === 0 ? styles.first : styles.other}>{left}</KovText>}
          value={right && <KovText style={index === 0 ? firstRight : styles.other}>{right}</KovText>}
        />
      ))}
    </View>
  );
}
