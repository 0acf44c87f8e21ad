/*
 * Draws the expected value of a plan next to the money put in, month by month. The projection
 * gives the months, and the mode selects which forecast valueIn reads from each; the invested
 * amounts are the same for all modes.
 */
import { type Cents, Money, writeMoney } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { Caption } from '@/design-system/components/text/Caption';
import { shortReais } from '@/journeys/charts/axis';
import { LineChart } from '@/journeys/charts/LineChart';
import { writeMonthAhead } from './period';
import { type Mode, monthsOf, type Projection, valueIn } from './projection';

interface Props {
  projection: Projection;
  mode?: Mode;
  /** Formats the amounts. Used to hide them if the customer wants that. */
  write?(cents: Cents): string;
}

/**
 * The short axis labels are used only if write is writeMoney itself, by identity. Another
 * formatter, such as one that hides amounts, gets no writeTick, so that the axis doesn't reveal
 * them.
 */
export function ProjectionChart({ projection, mode = 'base', write = writeMoney }: Props) {
  const months = monthsOf(projection.listaNivel);
  if (months.length === 0) return null;
  return (
    <>
      <Card>
        <LineChart
          title="Evolução prevista"
          labels={months.map((month) => writeMonthAhead(month.numeroMes, 'MMM/YY'))}
          series={[
            { name: 'Valor previsto', values: months.map((month) => Money.cents(valueIn(month, mode))) },
            { name: 'Valor investido', values: months.map((month) => Money.cents(month.valorAplicado)) },
          ]}
          write={write}
          writeTick={write === writeMoney ? shortReais : undefined}
        />
      </Card>
      <Caption>Os valores são estimativas, antes dos impostos, e não garantem a rentabilidade futura.</Caption>
    </>
  );
}
