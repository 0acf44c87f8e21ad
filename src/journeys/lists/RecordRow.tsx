import { Text, View } from 'react-native';
import { markGaps } from '@/core/text';
import { Icon } from '@/design-system/components/icon/Icon';
import { ContainerLineStyles } from '@/design-system/components/line/ContainerLine';
import { LineStyles } from '@/design-system/components/line/line-styles';
import { Label } from '@/design-system/components/text/Label';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';

interface Props {
  title: string;
  /** "− R$ 50,00" */
  amount: string;
  /** Use "muted" if no money has moved or will move. */
  tone?: 'credit' | 'debit' | 'muted';
  /** Overrides the tone's colour. */
  amountColor?: string;
  /** Shows that the row opens something. Rows without an arrow keep its space, so that all amounts are aligned. */
  hasArrow?: boolean;
  /** Lines below the title. Empty ones take no space. */
  lines?: [left?: string, right?: string][];
  /** Overrides the lines' colour. */
  linesColor?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  testID?: string;
  /** Without it the row can't be pressed. */
  onPress?(): void;
}

/**
 * A row of a statement. Long titles and names wrap, and an amount that doesn't fit goes below its title, so nothing is cut off on
 * small phones. It uses few views, because lists may have thousands of rows.
 */
export function RecordRow(props: Props) {
  const { title, amount, tone = 'debit', amountColor, hasArrow, lines = [], accessibilityLabel, onPress } = props;
  const styles = useStyles(RecordRowStyles);
  const { inside, semiRegular } = useStyles(ContainerLineStyles);
  const line = useStyles(LineStyles);
  const tint = props.linesColor !== undefined && { color: props.linesColor };
  return (
    <PressArea
      accessible
      testID={props.testID}
      accessibilityLabel={accessibilityLabel}
      accessibilityHint={props.accessibilityHint}
      debounceTime={500}
      onPress={onPress}
      style={[inside, semiRegular, styles.row]}
    >
      <View style={[line.pair, hasArrow && styles.beforeArrow]}>
        <Text style={[line.label, styles.title, line.yieldingLeft]}>{markGaps(title)}</Text>
        <Label style={[line.value, line.right, styles[tone], amountColor !== undefined && { color: amountColor }]}>
          {amount}
        </Label>
        {hasArrow && onPress && <Icon name="ui-chevron-small-right" color={styles.muted.color} style={styles.arrow} />}
      </View>
      {lines.map(([left, right], place) =>
        left || right ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: each line has its place
          <View key={place} style={line.pair}>
            <Text style={[line.detail, line.yieldingLeft, tint]}>{left && markGaps(left)}</Text>
            {right ? <Text style={[line.detail, line.right, tint]}>{markGaps(right)}</Text> : null}
          </View>
        ) : null,
      )}
    </PressArea>
  );
}

const RecordRowStyles = createStyles((tokens) => ({
  row: { flexBasis: 'auto', flexDirection: 'column', gap: tokens.SizeSpaceTiny },
  title: { fontWeight: '600' },
  beforeArrow: { paddingRight: 18 },
  arrow: { position: 'absolute', right: -7 },
  credit: { color: tokens.ColorFinancialValuePositive },
  debit: { color: tokens.ColorTextDefault },
  muted: { color: tokens.ColorTextSoft },
}));
