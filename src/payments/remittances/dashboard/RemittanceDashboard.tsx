/*
 * Shows the amounts of a period by situation, as a pie chart with a legend. The start date and the
 * number of days are the only state: the period is derived from them on each render and is the
 * input of the query, so changing either one asks for new totals.
 */
import { useState } from 'react';
import { DateUtil } from '@/core/date';
import { useAnswer } from '@/core/query';
import { countOf, inReais } from '@/core/text';
import { DateField } from '@/design-system/components/calendar/DateField';
import { Card } from '@/design-system/components/card/Card';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { ChartLegend } from '@/design-system/components/line/ChartLegend';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { Loaded } from '@/journeys/pages/Loaded';
import { KovChartColors } from '@/ui-kit/chart/KovChartColors';
import { KovPieChart } from '@/ui-kit/chart/KovPieChart';
import { getDashboard } from '../record/operations';
import { dayFromToday, debitPeriod } from '../record/period';

/**
 * The ids are strings for the buttons and are converted with Number where the end date is
 * calculated.
 */
const lengths = ['7', '15', '30'].map((id) => ({ id, label: `${id} dias` }));

/** The paid, scheduled and pending amounts of a period. */
export default function RemittanceDashboard() {
  const [initialDate, setInitialDate] = useState(() => dayFromToday(-15));
  const [days, setDays] = useState('30');
  // The first day counts too, hence the minus one: 30 days from June 1 add 29 and end on June 30.
  // With the initial values the period runs from 15 days before today to 14 days after it.
  const period = debitPeriod({ initialDate, finalDate: DateUtil.add(initialDate, Number(days) - 1, 'd') });
  const query = useAnswer(getDashboard, period);
  // If the selection comes back empty, the default in onSelect keeps the current length, so there
  // is always a period.
  return (
    <ScreenContainer header="Painel de pagamentos">
      <DateField label="Data inicial" value={initialDate} onChange={setInitialDate} />
      <SelectButtons
        stacked
        label="Período"
        options={lengths}
        checkedIds={new Set([days])}
        onSelect={([id = days]) => setDays(id)}
      />
      <SectionHeading>{`${period.dataInicio} a ${period.dataFim}`}</SectionHeading>
      <Loaded
        shape="chart"
        query={query}
        listIn={({ totais }) => totais}
        empty={{ iconName: 'business-graph-bar', title: 'Nenhum lote neste período' }}
      >
        {(_, totais) => {
          // The colour is assigned once by position and then used by both the chart and the
          // legend. Choosing it separately in each could make a slice and its legend line differ.
          const parts = totais.map((total, place) => ({ ...total, hexColor: KovChartColors.DEFAULT_COLORS[place] }));
          return (
            <Card>
              <KovPieChart
                data={parts.map(({ valor, hexColor }) => ({ value: valor, hexColor }))}
                innerLabel="Total em reais"
                showInnerTotal
              />
              <ChartLegend
                data={parts.map(({ situacao, valor, quantidade, hexColor }) => ({
                  fundName: situacao,
                  value: countOf(quantidade, 'lote'),
                  percent: inReais(valor),
                  hexColor,
                }))}
              />
            </Card>
          );
        }}
      </Loaded>
    </ScreenContainer>
  );
}
