/*
 * Loads the projected balances of one simulation and draws them as a line, with one value per
 * entry of the answer. The labels are derived from the same entries and the simulation's exit. An
 * answer without entries shows nothing at all, not an empty chart.
 */
import { useAskedOnce } from '@/core/query';
import { Money, writeMoney } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { shortReais } from '@/journeys/charts/axis';
import { LineChart } from '@/journeys/charts/LineChart';
import { Loaded } from '@/journeys/pages/Loaded';
import { yearsOf } from '../../shared/years';
import type { Simulation } from '../operations';
import { postGetJuniorProjection } from './operations';

/** How the simulated plan will grow. Customers can go on without it, so errors are shown in place. */
export function Projection({ simulation: { id, exit } }: { simulation: Simulation }) {
  // The contribution screen passes in new simulations without remounting this component, so the
  // query is tied to the simulation's number.
  const projection = useAskedOnce(() => postGetJuniorProjection({ numeroIdentificarSimulacao: id }), { of: id });
  return (
    <Loaded shape="chart" query={projection} what="a previsão">
      {({ listaProjecao: years = [] }) =>
        years.length === 0 ? null : (
          <Card>
            <LineChart
              title="Saldo projetado por ano"
              labels={yearsOf(years, exit)}
              series={[{ name: 'Saldo', values: years.map(({ valorSaldoProjetado }) => Money.cents(valorSaldoProjetado)) }]}
              write={writeMoney}
              writeTick={shortReais}
            />
          </Card>
        )
      }
    </Loaded>
  );
}
