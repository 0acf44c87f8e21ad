/*
 * Compares money in and money out over a period, in three tabs: the entries in, the entries out,
 * and the result with a chart by bank. FinanceScreen supplies period and banks, and the open tab
 * asks for the totals of exactly that scope. Amounts are turned from reais into cents before any
 * sum, and signs are added only for display.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/query';
import { Money, writeMoney } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { shortReais } from '@/journeys/charts/axis';
import { BarChart } from '@/journeys/charts/BarChart';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { TabPage } from '@/journeys/pages/TabPage';
import { Tabs } from '@/journeys/pages/Tabs';
import { participantsOfEntries } from '../banks/institutions';
import { FinanceEntryList } from '../entries/FinanceEntryList';
import { withSign } from '../entries/texts';
import { FinanceScreen, type Scope } from '../frame/FinanceScreen';
import { banksView } from '../frame/options';
import { datesOf } from '../period/period';
import type { ChosenPeriod } from '../period/usePeriod';
import type { Nature } from '../shared/gateway';
import type { FinanceProps } from '../shared/leave';
import { financeClick } from '../shared/tracking';
import { type CashFlow, fetchConsolidatedFinancialMovement } from './operations';

/**
 * A tab with a nature lists the entries of that nature; the one without shows the result. The
 * order matters, since the index of the open tab points into this array.
 */
const tabs: { title: string; event: string; nature?: Nature }[] = [
  { title: 'Entradas', event: 'VER_ENTRADAS', nature: 'C' },
  { title: 'Saídas', event: 'VER_SAIDAS', nature: 'D' },
  { title: 'Resultado do período', event: 'VER_RESULTADO_ENTRADAS_SAIDAS' },
];

/**
 * Takes the whole answer as well as the part of a single bank, as both have the same two totals.
 */
const incomeOf = (movement: CashFlow) => Money.cents(movement.valorTotalEntrada);
/**
 * Positive, as in the answer. Whoever shows it as money out has to subtract it.
 */
const outcomeOf = (movement: CashFlow) => Money.cents(movement.valorTotalSaida);

/**
 * Used for the total above a list and for the result, so both rest on the same dates and
 * participants.
 */
const useMovement = ({ period, banks }: Scope) =>
  useAnswer(fetchConsolidatedFinancialMovement, {
    ...datesOf(period),
    listaInstituicaoParticipante: participantsOfEntries(banks),
  });

/** Money in, money out and the difference. */
export default function FinancialStatement(screen: FinanceProps<{ period?: ChosenPeriod }>) {
  const [index, setIndex] = useState(0);
  // Runs only when the customer changes tabs. The first tab, open from the start, isn't reported
  // here.
  function turn(next: number) {
    financeClick(tabs[next].event);
    setIndex(next);
  }
  // Only the open tab gets content, the others get false. Their components aren't mounted, so they
  // request nothing until they are opened.
  return (
    <FinanceScreen
      {...screen}
      title="Entradas e saídas"
      view="EXTRATO_MULTIBANCO"
      periods={{ hasRange: true, endsToday: true, initial: screen.route.params.period }}
      hides={{ banks: true }}
      options={[banksView('ENTRADAS_SAIDAS||VER_ATUALIZACAO_BANCOS')]}
    >
      {(scope) => (
        <Tabs
          index={index}
          onChange={turn}
          tabs={tabs.map(({ title, nature }, place) => ({
            title,
            content: place === index && (nature ? <Movements {...scope} {...screen} nature={nature} /> : <Result {...scope} />),
          }))}
        />
      )}
    </FinanceScreen>
  );
}

/**
 * The total comes from the movement query and the entries from the list's own, so the list doesn't
 * wait for the total.
 */
function Movements({ nature, navigation, ...scope }: Scope & FinanceProps & { nature: Nature }) {
  const { data } = useMovement(scope);
  // Undefined while there is no data and 0 if nothing moved; both leave out the header. Money out
  // is negated: 3500 cents become -3500.
  const total = data && (nature === 'C' ? incomeOf(data) : Money.minus(0, outcomeOf(data)));
  return (
    <FinanceEntryList
      period={scope.period}
      banks={scope.banks}
      filter={{ codigoNaturezaContabil: nature, indicadorVisualizacaoCaixa: 'S' }}
      navigation={navigation}
      header={total ? <Details details={[{ label: 'Total', value: withSign(total) }]} /> : null}
    />
  );
}

/**
 * Adds both sides to find out whether anything happened: 1000 in and 1000 out differ by 0, but
 * their sum of 2000 still shows the result. With 5000 in and 3500 out, the amount is 1500 and the
 * text says that something was left over. Equal sides get that text too, with an amount of 0. If
 * the answer has no list of banks, the chart is left out.
 */
function Result(scope: Scope) {
  return (
    <TabPage>
      <Loaded shape="amount" query={useMovement(scope)}>
        {({ listaInstituicao: banks = [], ...all }) =>
          incomeOf(all) + outcomeOf(all) === 0 ? (
            <Message iconName="calendar-empty" title="Não existem lançamentos" />
          ) : (
            <>
              <AmountHead
                amount={withSign(Money.minus(incomeOf(all), outcomeOf(all)))}
                text={incomeOf(all) < outcomeOf(all) ? 'Saiu mais do que entrou' : 'Foi o que sobrou no período'}
              />
              <Details
                details={[
                  { label: 'Entradas', value: withSign(incomeOf(all)) },
                  { label: 'Saídas', value: withSign(Money.minus(0, outcomeOf(all))) },
                ]}
              />
              {banks.length > 0 && (
                <Card>
                  <BarChart
                    title="Entradas e saídas por banco"
                    labels={banks.map(({ nomeInstituicao }) => nomeInstituicao)}
                    series={[
                      { name: 'Entradas', values: banks.map(incomeOf) },
                      { name: 'Saídas', values: banks.map(outcomeOf) },
                    ]}
                    write={writeMoney}
                    writeTick={shortReais}
                  />
                </Card>
              )}
              <Note>Compras no cartão de crédito entram aqui quando a fatura é paga.</Note>
            </>
          )
        }
      </Loaded>
    </TabPage>
  );
}
