/*
 * Draws a card limit as an available amount, a bar for the used share and a line with used and
 * total. It compares the three amounts to tell whether the bank holds part of the limit back, and
 * then adds a hint.
 */
import { View } from 'react-native';
import { type Cents, Money } from '@/core/text';
import { ProgressBar } from '@/design-system/components/feedback/ProgressBar';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { createStyles, useStyles } from '@/design-system/theme';
import { useReais } from '@/journeys/amounts/amounts';

/** Shows how much of a limit is left. All amounts are in cents. */
export function LimitBar({ total, used, available }: { total?: Cents; used?: Cents; available?: Cents }) {
  const styles = useStyles(LimitBarStyles);
  const reais = useReais();
  // Because of overdue invoices, a limit that's shared with other cards, or a virtual card's number of purchases.
  const isHeldBack = total !== undefined && used !== undefined && available !== undefined && available < Money.minus(total, used);
  // With a total of 100000, 30000 used and 50000 available, the bar gets 30. Since 50000 is less
  // than the remaining 70000, the hint appears. A missing or zero total gives 0 instead of a
  // division by it.
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Caption soft>Limite disponível</Caption>
        <Label>{reais(available)}</Label>
      </View>
      <ProgressBar still value={total && used ? (100 * used) / total : 0} accessibilityLabel="Limite utilizado" />
      <Caption size="small" soft>{`${reais(used)} utilizados de ${reais(total)}`}</Caption>
      {isHeldBack && (
        <Caption>
          {available === 0 ? 'O banco não aceita compras agora.' : 'O banco retém uma parte do limite agora.'} Confira a fatura e
          os limites do cartão.
        </Caption>
      )}
    </View>
  );
}

const LimitBarStyles = createStyles((tokens) => ({
  block: { gap: tokens.SizeSpaceSmall },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', justifyContent: 'space-between' },
}));
