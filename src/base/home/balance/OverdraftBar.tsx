/*
 * Turns a used amount, a limit and a number of days into one sentence and a bar whose two parts
 * add up to 100 per cent. The percentage comes from usedPercentage, and both amounts are written
 * by the same hook.
 */
import { View } from 'react-native';
import { type Cents, countOf } from '@/core/text';
import { Caption } from '@/design-system/components/text/Caption';
import { createStyles, useStyles } from '@/design-system/theme';
import { useReais } from '@/journeys/amounts/amounts';
import { ofAccount } from '@/journeys/amounts/of-account';
import { KovBar, KovHorizontalBar } from '@/ui-kit/chart/KovHorizontalBar';
import { usePalette } from '@/ui-kit/theme/usePalette';
import { type OverdraftUse, usedPercentage } from './overdraft';

interface Props extends OverdraftUse {
  /**
   * Optional in OverdraftUse but required here, since the sentence and the percentage both need
   * it.
   */
  limit: Cents<string>;
}

/** Shows how much of the overdraft is used, and since when. Amounts are in cents. */
export function OverdraftBar({ used, limit, days }: Props) {
  const styles = useStyles(OverdraftBarStyles);
  const { Widget_Cell_Background, BudgetThirdBarColor, BudgetThirdBarColorOpacity } = usePalette();
  const reais = useReais();
  // With 25010 of 100000 cents this is 25.01, which leaves 74.99 for the second part. The cap at
  // 100 keeps that rest from becoming negative.
  const percentage = usedPercentage(used, limit);
  // Zero or absent days add nothing. The no-break space keeps the number and its unit together at
  // a line break.
  const since = days ? ` há ${countOf(days, 'dia').replace(' ', '\u00a0')}` : '';
  return (
    <View accessible style={[styles.cell, { backgroundColor: Widget_Cell_Background }]}>
      <Caption>{`${reais(ofAccount(used))} de ${reais(ofAccount(limit))} em uso${since}`}</Caption>
      <KovHorizontalBar barHeight={4} borderRadius={0} bgColor={Widget_Cell_Background} style={styles.bar}>
        <KovBar color={BudgetThirdBarColor} percentage={percentage} />
        <KovBar color={BudgetThirdBarColorOpacity} percentage={100 - percentage} />
      </KovHorizontalBar>
    </View>
  );
}

const OverdraftBarStyles = createStyles((tokens) => ({
  cell: {
    marginTop: tokens.SizeSpaceSemiregular,
    paddingHorizontal: tokens.SizeSpaceSemiregular,
    paddingTop: tokens.SizeSpaceSemiregular,
    paddingBottom: tokens.SizeSpaceXsmall,
    borderRadius: 14,
  },
  bar: { height: 20, flexDirection: 'row', alignItems: 'center' },
}));
