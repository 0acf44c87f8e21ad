/*
 * Shows how the funds of a pension plan have performed and lets the customer compare them in a
 * chart. One query loads the contracted funds, the other available funds and the yields together;
 * a second one asks for the plan's total in the chosen period. Both the buttons and the chart set
 * that period, and the ticked funds decide which series are drawn. The yields cover several
 * periods at once, so another period only needs a new total.
 */
import { useEffect, useState } from 'react';
import { AnalyticsCentral } from '@/core/analytics';
import { KovBundleNavigation } from '@/core/bundles';
import type { ScreenProps } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import { Money } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { CheckboxGroup } from '@/design-system/components/choice/CheckboxGroup';
import { SelectButtons } from '@/design-system/components/choice/SelectButtons';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { useReais } from '@/journeys/amounts/amounts';
import { writePercent } from '@/journeys/amounts/writePercent';
import { shortPercent } from '@/journeys/charts/axis';
import { BarChart } from '@/journeys/charts/BarChart';
import { Loaded } from '@/journeys/pages/Loaded';
import { Note } from '@/journeys/pages/Note';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import { getTafValue } from '../distribution/distribution';
import { consultAvailableInvestmentRequest, consultContractInvestmentRequest, type PensionFund } from '../shared/operations';
import { PensionPage } from '../shared/PensionPage';
import { ServerTexts } from '../shared/ServerTexts';
import { withCpf } from '../shared/withCpf';
import { getRentability, PERIODS, planYieldRequest, totalYieldRequest } from './operations';

interface Params {
  matricula: string;
  dataInscricao: string;
}

/**
 * The plan from `withCpf` is the argument of the requests, so it has to come first. The three
 * requests then run side by side. If the contracted funds or the yields fail, the whole load
 * fails, while the page can do without the available funds.
 */
const load = async (asked: Params) => {
  const plan = await withCpf(asked);
  const [contracted, available, yields] = await Promise.all([
    consultContractInvestmentRequest(plan),
    optional(consultAvailableInvestmentRequest(plan)),
    planYieldRequest({ matricula: plan.matricula }),
  ]);
  return { contracted, available, yields };
};

export default function PensionProfitability({ route }: ScreenProps<Params>) {
  const { matricula, dataInscricao } = route.params;
  // The buttons ignore an empty selection, so this is one of the ids in PERIODS at any time, and
  // the chart finds its place by that id.
  const [period, setPeriod] = useState(PERIODS[0].id);
  // Undefined until the customer ticks or unticks something, and until then the contracted funds
  // count as ticked. An empty set is different: the customer has unticked everything, and a note
  // replaces the chart.
  const [chosen, setTicked] = useState<Set<string>>();
  const funds = useAnswer(load, { matricula, dataInscricao });
  const total = useAnswer(totalYieldRequest, { matricula, periodo: period });
  const write = useReais();
  // Sent once when the page opens. `void` keeps the effect from returning a value, which React
  // would take for a cleanup function.
  useEffect(() => void AnalyticsCentral.getInstance().sendEvent('rentabilidade_visualizou'), []);

  return (
    <PensionPage title="Rentabilidade" hasEye>
      <SelectButtons
        stacked
        accessibilityLabel="Período"
        options={PERIODS}
        checkedIds={new Set([period])}
        onSelect={([id]) => id && setPeriod(id)}
      />
      <Loaded query={funds} alert={{ leave: KovBundleNavigation.closeBundle }}>
        {({ contracted, available, yields }) => {
          const ticked = chosen ?? new Set(contracted.map(({ id }) => String(id)));
          // The yields carry a fund's name but no id, so the name has to be exactly the same in
          // both answers. Otherwise the rate is NaN.
          const rateOf = (fund: PensionFund, over: string) => getRentability(yields, fund.textoNomeInvestimento, over);
          const options = (list: PensionFund[]) =>
            list.map((fund) => ({
              id: String(fund.id),
              label: fund.textoNomeInvestimento,
              description: `Rentabilidade ${writePercent(rateOf(fund, period))} · TAF ${getTafValue(fund)}`,
            }));
          const group = (title: string, list: PensionFund[]) => {
            const isOwn = (id: string) => list.some((fund) => String(fund.id) === id);
            // A group only knows its own funds, so the ticks of the other group are added again.
            // For example, if 1, 2 and 7 are ticked and the first group reports only 1, the new
            // set is 7 and 1.
            const others = [...ticked].filter((id) => !isOwn(id));
            const tick = (ids: Set<string>) => setTicked(new Set([...others, ...ids]));
            return (
              list.length > 0 && (
                <CheckboxGroup
                  label={title}
                  options={options(list)}
                  checkedIds={new Set([...ticked].filter(isOwn))}
                  onCheck={tick}
                />
              )
            );
          };
          // Each series has one value per entry of PERIODS, in the same order as the chart's
          // labels. Contracted funds come before the others, whatever the order of ticking.
          const series = [...contracted, ...(available ?? [])]
            .filter(({ id }) => ticked.has(String(id)))
            .map((fund) => ({ name: fund.textoNomeInvestimento, values: PERIODS.map(({ id }) => rateOf(fund, id)) }));
          return (
            <>
              <Loaded shape="amount" query={total} isPart alert={{ leave: KovBundleNavigation.closeBundle }}>
                {({ valorRendimento }) => (
                  <AmountHead amount={write(Money.cents(valorRendimento))} text="Rendimento do plano no período" />
                )}
              </Loaded>
              {series.length === 0 ? (
                <Note>Marque os fundos que você quer comparar.</Note>
              ) : (
                <Card>
                  <BarChart
                    title="Rentabilidade dos fundos marcados"
                    labels={PERIODS.map(({ label }) => label)}
                    series={series}
                    write={writePercent}
                    writeTick={shortPercent}
                    selected={PERIODS.findIndex(({ id }) => id === period)}
                    onSelect={(place) => setPeriod(PERIODS[place].id)}
                  />
                </Card>
              )}
              {group('Fundos do seu plano', contracted)}
              {available ? group('Outros fundos disponíveis', available) : <NotLoaded what="os outros fundos disponíveis" />}
              <ServerTexts group="rentabilidade" names={['txtDisclaimer', 'txtDisclaimerTwo']} />
            </>
          );
        }}
      </Loaded>
    </PensionPage>
  );
}
