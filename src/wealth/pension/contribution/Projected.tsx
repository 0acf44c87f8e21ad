/*
 * Compares the plan's projected balance with and without an extra amount, as figures at the exit
 * date and as a yearly chart. Two projections are requested: one for the plan as it is, and one
 * for the amount after a pause in typing. The first is shown as soon as it arrives, and the second
 * joins it only while it matches the amount on screen.
 */
import { useEffect, useState } from 'react';
import { useAnswer } from '@/core/query';
import { type Cents, Money, writeMoney } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { shortReais } from '@/journeys/charts/axis';
import { LineChart } from '@/journeys/charts/LineChart';
import { Details, fact } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import type { Registration } from '../shared/plan';
import { yearsOf } from '../shared/years';
import { type Projection, simulateDetailedFutureBalanceRequest } from './operations';

/**
 * In milliseconds.
 */
const TYPING_PAUSE = 400;

/** The answer is cached by amount, so a late answer can't appear next to a different amount. */
function useProjection({ numeroMatricula: matricula, total, valorContribuicaoMensal, dataSaida }: Registration, extra: Cents) {
  // The extra amount is added to the starting balance, and the field for additional contributions
  // stays 0, so it counts once. The sum is made in cents: a total of 1000 reais with 50000 extra
  // cents gives 150000, sent as 1500 reais.
  const valorSaldoInicial = Money.reais(Money.sum([Money.cents(total), extra]));
  const body = { matricula, valorSaldoInicial, valorContribuicaoMensal, valorContribuicaoAdicional: 0, dataSaida } as const;
  return useAnswer(simulateDetailedFutureBalanceRequest, body);
}

const valuesOf = (projection: Projection) => projection.map(({ valorSaldoProjetado }) => Money.cents(valorSaldoProjetado));

/**
 * The last entry is the plan's final year. An empty projection has none, so `writeMoney` then gets
 * undefined.
 */
const atExit = (projection: Projection) => writeMoney(valuesOf(projection).at(-1));

/** The plan's expected value at its end, with and without the additional amount. */
export function Projected({ registration, amount }: { registration: Registration; amount: Cents }) {
  // Follows `amount` with a delay; requests use this one, so that not each keystroke causes a
  // request.
  const [asked, setAsked] = useState<Cents>(amount);
  useEffect(() => {
    const pause = setTimeout(() => setAsked(amount), TYPING_PAUSE);
    // Each new amount cancels the timer of the previous one. Typing 1, 15 and 150 in quick
    // succession asks only for 150.
    return () => clearTimeout(pause);
  }, [amount]);
  const current = useProjection(registration, 0);
  // With an amount of 0 this has the same body as `current`. If it fails, its error takes the
  // place of the whole comparison.
  const increased = useProjection(registration, asked);
  // After a change from 500 to 5000, `asked` is still 500 during the pause, so the old projection
  // is dropped at once and the text says it is being calculated. An amount of 0 has no second
  // projection.
  const future = asked === amount && amount > 0 ? increased.data : undefined;

  return (
    <Loaded what="a previsão" shape="chart" query={increased.error ? increased : current}>
      {(projection) => (
        <>
          <Details
            title={`Saldo projetado para ${registration.dataSaida}`}
            details={[
              ...fact('Sem o aporte', atExit(projection)),
              ...fact('Com o aporte', amount > 0 && (future ? atExit(future) : 'Calculando…')),
            ]}
          />
          <Card>
            <LineChart
              title="Saldo projetado por ano"
              labels={yearsOf(projection, registration.dataSaida)}
              series={[
                { name: 'Sem o aporte', values: valuesOf(projection) },
                ...(future ? [{ name: 'Com o aporte', values: valuesOf(future) }] : []),
              ]}
              write={writeMoney}
              writeTick={shortReais}
            />
          </Card>
        </>
      )}
    </Loaded>
  );
}
