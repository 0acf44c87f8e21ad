/*
 * Draws the chart components with fixed amounts for the gallery. Besides ordinary values, the
 * samples include a negative amount, a value above its maximum, bar parts that overlap and a pie
 * chart without data.
 */
import { Sample } from '@/design-system/gallery';
import { KovBalance, KovBar, KovChartColors, KovHorizontalBar, KovLimitBar, KovPieChart, KovProgressBar } from '.';

/**
 * The bars and the pie slices take their colours from the same four constants.
 */
const [first, second, third, fourth] = KovChartColors.DEFAULT_COLORS;

/**
 * The progress of 15 out of 12 is drawn as a full bar, because shares stop at 100. The parts of
 * the second horizontal bar add up to 140, so they overlap, with the 40 in front, inside a bar
 * that is 60% wide. The pie's values add up to 3000, which makes 1350 the 45% in its label. That
 * label is written by hand and must be changed together with the data.
 */
export default () => (
  <>
    <Sample title="KovBalance">
      <KovBalance bigTitle showDollar>
        4.382,17
      </KovBalance>
      <KovBalance showDollar>-1.204.382,17</KovBalance>
      <KovBalance small>R$ 87,32 D</KovBalance>
      <KovBalance hideBalanceValueFormat showDollar bold>
        87,32
      </KovBalance>
    </Sample>
    <Sample title="KovProgressBar, KovLimitBar">
      <KovProgressBar value={3} maxValue={12} />
      <KovProgressBar value={15} maxValue={12} height={4} />
      <KovLimitBar usedValue={1820.5} availableValue={3179.5} />
      <KovLimitBar
        usedValue={1204382.17}
        availableValue={98204382.17}
        usedLabel="Quanto você já pagou"
        availableLabel="Quanto ainda falta pagar"
      />
    </Sample>
    <Sample title="KovHorizontalBar">
      <KovHorizontalBar>
        <KovBar color={first} percentage={30} />
        <KovBar color={second} percentage={70} />
      </KovHorizontalBar>
      <KovHorizontalBar barHeight={4} progress={60}>
        <KovBar color={first} percentage={40} />
        <KovBar color={second} percentage={100} />
      </KovHorizontalBar>
    </Sample>
    <Sample title="KovPieChart">
      <KovPieChart
        accessibilityLabel="Gastos de dezembro: casa 45%, mercado 30%, saúde 15%, outros 10%"
        innerLabel="Total de dezembro"
        showInnerTotal
        showCurrencySymbol
        data={[
          { value: 1350, hexColor: first },
          { value: 900, hexColor: second },
          { value: 450, hexColor: third },
          { value: 300, hexColor: fourth },
        ]}
      />
      <KovPieChart innerLabel="Nenhum gasto ainda" data={[]} />
    </Sample>
  </>
);
