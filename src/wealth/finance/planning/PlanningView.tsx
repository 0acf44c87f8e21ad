/*
 * Sums up a budget in a small block: the amount left or overspent, a bar, and the spent and
 * planned totals. `infoOfTotals` decides whether the budget is exceeded, which selects the caption
 * and is passed to the bar, while the amounts are written here from the raw totals.
 */
import { View } from 'react-native';
import { Money } from '@/core/text';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { useReais } from '@/journeys/amounts/amounts';
import { ShareBar } from '../breakdown/ShareBar';
import { infoOfTotals } from './figures';
import type { Totals } from './operations';

/** The rest of the monthly budget, for the home screen and for the finance manager. */
export function PlanningView({ data, alwaysShown }: { data: Totals; alwaysShown?: boolean }) {
  const styles = useStyles(PlanningViewStyles);
  const reais = useReais(alwaysShown);
  // Drops the sign, because the caption above the amount already tells the direction: -50 and 50
  // are both written as 50. A missing value becomes 0.
  const write = (value = 0) => reais(Money.abs(Money.cents(value)));
  const { isOver, percent } = infoOfTotals(data);
  // `accessible` joins label and amount into one element, so a screen reader reads them together.
  const figure = (label: string, value?: number) => (
    <View accessible>
      <Caption size="small" soft>
        {label}
      </Caption>
      <Label size="small">{write(value)}</Label>
    </View>
  );
  return (
    <View style={styles.column}>
      <Caption soft>{isOver ? 'Você passou do planejado em' : 'Ainda pode gastar'}</Caption>
      <Title size="large">{write(data.valorTotalDiferenca)}</Title>
      <ShareBar percent={percent} isOver={isOver} />
      <View style={styles.line}>
        {figure('Já utilizei', data.valorTotalTransacao)}
        {figure('Planejei gastar', data.valorTotalOrcamento)}
      </View>
    </View>
  );
}

const PlanningViewStyles = createStyles((tokens) => ({
  column: { gap: tokens.SizeSpaceSmall, marginTop: tokens.SizeSpaceRegular },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: tokens.SizeSpaceSmall },
}));
