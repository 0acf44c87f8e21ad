import { Text, View } from 'react-native';
import { ContainerLineStyles } from '@/design-system/components/line/ContainerLine';
import { LineStyles } from '@/design-system/components/line/line-styles';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';

interface Props {
  title: string;
  /** "- R$ 50,00" */
  amount: string;
  /** "muted": no money has moved, and none will. */
  tone?: 'credit' | 'debit' | 'muted';
  /** Below the title. A line without any text takes no room. */
  lines?: [left?: string, right?: string][];
  accessibilityLabel?: string;
  /** Absent: the row only tells. */
  onPress?(): void;
}

/** The row of a statement: each text has one line, and the amount is never cut. It takes few views, for lists of thousands. */
export function RecordRow({ title, amount, tone = 'debit', lines = [], accessibilityLabel, onPress }: Props) {
  const styles = useStyles(RecordRowStyles);
  const { inside, semiRegular } = useStyles(ContainerLineStyles);
  const { label, value, detail } = useStyles(LineStyles);
  return (
    <PressArea accessibilityLabel={accessibilityLabel} onPress={onPress} style={[inside, semiRegular, styles.row]}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={[label, styles.left]}>
          {title}
        </Text>
        <Text style={[value, styles[tone]]}>{amount}</Text>
      </View>
      {lines.map(([left, right], place) =>
        left || right ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: each line has its place
          <View key={place} style={styles.line}>
            <Text numberOfLines={1} style={[detail, styles.left]}>
              {left}
            </Text>
            {right ? <Text style={detail}>{right}</Text> : null}
          </View>
        ) : null,
      )}
    </PressArea>
  );
}

const RecordRowStyles = createStyles((tokens) => ({
  row: { flexBasis: 'auto', flexDirection: 'column', gap: tokens.SizeSpaceTiny },
  line: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSmall },
  left: { flex: 1 },
  credit: { color: tokens.ColorFinancialValuePositive },
  debit: { color: tokens.ColorTextDefault },
  muted: { color: tokens.ColorTextSoft },
}));
