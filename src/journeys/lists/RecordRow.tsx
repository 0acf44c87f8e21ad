import { Text, View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { ContainerLineStyles } from '@/design-system/components/line/ContainerLine';
import { LineStyles } from '@/design-system/components/line/line-styles';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';

interface Props {
  title: string;
  /** Where a title that is too long for a small phone mustn't be cut. */
  titleLines?: number;
  /** "- R$ 50,00" */
  amount: string;
  /** "muted": no money has moved, and none will. */
  tone?: 'credit' | 'debit' | 'muted';
  /** In place of the tone's. */
  amountColor?: string;
  /** An arrow tells that the row opens. One that doesn't leaves its room, so that the amounts stand in a line. */
  hasArrow?: boolean;
  /** Below the title. A line without any text takes no room. */
  lines?: [left?: string, right?: string][];
  /** In place of their soft one. */
  linesColor?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  testID?: string;
  /** Absent: the row only tells. */
  onPress?(): void;
}

/** The row of a statement: each text has one line, and the amount is never cut. It takes few views, for lists of thousands. */
export function RecordRow(props: Props) {
  const { title, titleLines = 1, amount, tone = 'debit', amountColor, hasArrow, lines = [], accessibilityLabel, onPress } = props;
  const styles = useStyles(RecordRowStyles);
  const { inside, semiRegular } = useStyles(ContainerLineStyles);
  const { label, value, detail } = useStyles(LineStyles);
  const tint = props.linesColor !== undefined && { color: props.linesColor };
  return (
    <PressArea
      accessible
      testID={props.testID}
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={props.accessibilityHint}
      onPress={onPress}
      style={[inside, semiRegular, styles.row]}
    >
      <View style={styles.line}>
        <Text numberOfLines={titleLines} style={[label, styles.left]}>
          {title}
        </Text>
        <Text style={[value, styles[tone], amountColor !== undefined && { color: amountColor }, hasArrow && styles.beforeArrow]}>
          {amount}
        </Text>
        {hasArrow && onPress && (
          <Icon name="ui-chevron-small-right" size="small" color={styles.muted.color} style={styles.arrow} />
        )}
      </View>
      {lines.map(([left, right], place) =>
        left || right ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: each line has its place
          <View key={place} style={styles.line}>
            <Text numberOfLines={1} style={[detail, styles.left, tint]}>
              {left}
            </Text>
            {right ? <Text style={[detail, tint]}>{right}</Text> : null}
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
  beforeArrow: { marginRight: 14 },
  arrow: { position: 'absolute', right: -6 },
  credit: { color: tokens.ColorFinancialValuePositive },
  debit: { color: tokens.ColorTextDefault },
  muted: { color: tokens.ColorTextSoft },
}));
