/*
 * Draws a card with the money available now, a bar divided by source, and a row for each source in
 * the order of use. Bar and rows come from the same `items`, and a segment shares its colour with
 * its row through the position in that list. The texts are written by `write`, while the bar is
 * computed from the plain cents.
 */
import { View } from 'react-native';
import { type Cents, Money } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { Divider } from '@/design-system/components/line/Divider';
import { LineStyles } from '@/design-system/components/line/line-styles';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { useReais } from '@/journeys/amounts/amounts';
import { ofAccount } from '@/journeys/amounts/of-account';
import { type BalanceItem, type GroupedBalanceData, isAplix, isInvested } from '@/journeys/balances';
import { KovBar, KovHorizontalBar } from '@/ui-kit/chart/KovHorizontalBar';

/** The total that can be spent, how much of it the home shows, and where it comes from. */
export function BalanceSummaryCell({ data }: { data: GroupedBalanceData }) {
  const styles = useStyles(BalanceSummaryCellStyles);
  const line = useStyles(LineStyles);
  const reais = useReais();
  const write = (cents: Cents<string>) => reais(ofAccount(cents));
  // The rows keep this order, which the card announces as the order of use, so sorting here would
  // change what the customer is told. `concat` makes a new array and leaves the query's data as it
  // is.
  const items = data.autoWithdrawnData.concat(data.poupancaDataInactive);
  // Balances of zero or less keep their row but get no segment, as a share of the bar can't be
  // negative.
  const inBar = items.filter(({ valor }) => valor > 0);
  // Adds up only what is in the bar, so the shares make 100 together: 30000 and 10000 cents give
  // 75 and 25. If no balance is positive, the total is 0, but then there is no segment to divide
  // for.
  const total = Money.sum(inBar.map(({ valor }) => valor));
  const hasInvestments = data.autoWithdrawnData.some(isInvested);
  // Several savings have the same name, and only differ in their code.
  const keyOf = ({ codigoTipo, codigoProduto, identifierResgate }: BalanceItem) =>
    `${codigoTipo} ${codigoProduto} ${identifierResgate}`;
  // Starts again after the last of the five colours, so index 5 looks like index 0. The bar has to
  // pass the position in `items`, not in `inBar`: with 500, 0 and 300 cents, the third balance has
  // index 2 in both places, though it is the second segment.
  const colourOf = (index: number) => styles.colours[index % styles.colours.length];
  return (
    <Card>
      <Caption soft>Você pode usar agora</Caption>
      <Title size="display">{write(data.availableBalance)}</Title>
      {items.length > 1 && <Caption soft>{`Saldo no início: ${write(data.availableBalanceShownOnHome)}`}</Caption>}
      <KovHorizontalBar barHeight={10} style={styles.bar}>
        {inBar.map((item) => (
          <KovBar key={keyOf(item)} color={colourOf(items.indexOf(item))} percentage={(item.valor / total) * 100} />
        ))}
      </KovHorizontalBar>
      <Caption soft>
        Ordem de utilização do seu dinheiro.
        {hasInvestments && ' O resgate de investimentos pode ter desconto de Imposto de Renda.'}
      </Caption>
      <View style={styles.rows}>
        {items.map((item, index) => (
          <View key={keyOf(item)}>
            {index > 0 && <Divider />}
            <View accessible style={styles.row}>
              <View style={[styles.dot, { backgroundColor: colourOf(index) }]} />
              <View style={[line.pair, styles.pair]}>
                <View style={line.yieldingLeft}>
                  <Label>{item.nomeItem}</Label>
                  {isAplix(item) && <Caption soft>Aplicação automática</Caption>}
                </View>
                <Label>{write(item.valor)}</Label>
              </View>
            </View>
          </View>
        ))}
      </View>
    </Card>
  );
}

/**
 * The negative margin brings the card's lower edge closer to the last row, which has padding of
 * its own.
 */
const BalanceSummaryCellStyles = createStyles((tokens) => ({
  bar: { marginTop: tokens.SizeSpaceRegular, marginBottom: tokens.SizeSpaceSmall },
  rows: { marginTop: tokens.SizeSpaceSmall, marginBottom: -tokens.SizeSpaceSmall },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceSemiregular,
    paddingVertical: tokens.SizeSpaceSemiregular,
  },
  dot: { width: 12, height: 12, borderRadius: 6 },
  pair: { flex: 1 },
  colours: [
    tokens.ColorButtonPrimaryDefault,
    tokens.ColorBackgroundEmphasisDefault,
    tokens.ColorFinancialTransportation,
    tokens.ColorFinancialHome,
    tokens.ColorFinancialHealth,
  ],
}));
