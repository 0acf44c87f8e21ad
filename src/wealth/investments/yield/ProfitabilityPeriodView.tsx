/*
 * Draws the accumulated yield of an investment next to the CDI rate, with the key figures below.
 * The chosen tab decides how many months lastMonths cuts out of the loaded data, so changing the
 * period needs no request. The chart and the figure for the period follow the tab, while the
 * latest month and its year are taken from the complete list.
 */
import { useState } from 'react';
import { withSlashes } from '@/core/date';
import { Card } from '@/design-system/components/card/Card';
import { useTokens } from '@/design-system/theme';
import { writePercent } from '@/journeys/amounts/writePercent';
import { shortPercent } from '@/journeys/charts/axis';
import { LineChart } from '@/journeys/charts/LineChart';
import { Details, fact } from '@/journeys/pages/Details';
import { Message } from '@/journeys/pages/Message';
import { currentMonth, periodOf } from '@/journeys/periods/periods';
import { TabRow } from '@/ui-kit/basics/TabRow';
import type { MonthYield, Profitability } from './operations';
import { accumulate, lastMonths, monthsOfYear, yieldOver } from './profitability';

const PERIODS = [6, 12, 24];

/** In January, the latest month belongs to the year before. */
function yearOf({ mesReferencia }: MonthYield): string {
  // Read in January 2026, the month "2025-12" gives "Em 2025". From "2026-01" on, the label is "No
  // ano".
  const year = mesReferencia.slice(0, 4);
  return year === currentMonth().slice(0, 4) ? 'No ano' : `Em ${year}`;
}

/** Compares the yield with the CDI rate, over a period chosen by the customer. */
export function ProfitabilityPeriodView({ name, profitability }: { name: string; profitability: Profitability }) {
  const { ColorButtonPrimaryDefault, ColorTextSoft } = useTokens();
  // A place in PERIODS, not a number of months: it starts with 12 months. It is also the chart's
  // key, so another period mounts a new chart.
  const [chosen, setChosen] = useState(1);
  // Both series are compounded from the start of this period: months of 1% and 2% give the points
  // 1 and 3.02, not 3.
  const { months, own, cdi } = lastMonths(profitability, PERIODS[chosen]);
  // Empty only if the CDI list is empty too, since lastMonths falls back to its months. With CDI
  // data alone, the chart is drawn but the details are left out.
  if (months.length === 0) {
    return (
      <Message
        iconName="business-graph-line"
        title="Ainda não há rentabilidade"
        text="Ela aparece depois do primeiro mês de investimento."
      />
    );
  }
  const { listaRentabilidade: all = [], percentualVolatilidade, dataCalculo } = profitability;
  // The list is ordered oldest first, so its end is the latest month.
  const latest = all.at(-1);
  return (
    <>
      <TabRow
        look="pills"
        accessibilityLabel="Período"
        chosen={chosen}
        tabs={PERIODS.map((count, place) => ({ label: `${count} meses`, onPress: () => setChosen(place) }))}
      />
      <Card>
        <LineChart
          key={chosen}
          title="Rentabilidade acumulada"
          labels={months.map((month) => periodOf(month).month)}
          series={[
            { name, values: accumulate(own), color: ColorButtonPrimaryDefault },
            { name: 'CDI', values: accumulate(cdi), color: ColorTextSoft },
          ]}
          write={writePercent}
          writeTick={shortPercent}
        />
      </Card>
      {latest && (
        <Details
          details={[
            { label: `Em ${periodOf(latest.mesReferencia).monthComplete}`, value: writePercent(latest.percentualRentabilidade) },
            { label: yearOf(latest), value: writePercent(yieldOver(monthsOfYear(all))) },
            { label: 'No período', value: writePercent(yieldOver(own)) },
            ...fact('Volatilidade', percentualVolatilidade !== undefined && writePercent(percentualVolatilidade)),
            { label: 'Calculada até', value: withSlashes(dataCalculo) },
          ]}
        />
      )}
    </>
  );
}
