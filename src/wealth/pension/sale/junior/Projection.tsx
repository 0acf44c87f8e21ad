import { Money } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { writeReais } from '@/journeys/amounts/writeReais';
import { shortReais } from '@/journeys/charts/axis';
import { LineChart } from '@/journeys/charts/LineChart';
import { Loaded } from '@/journeys/pages/Loaded';
import { useStep } from '../useStep';
import { postGetJuniorProjection } from './operations';

/** How the simulated plan will grow. */
export function Projection({ id }: { id: number }) {
  const projection = useStep(
    { id: String(id) },
    'projection',
    () => postGetJuniorProjection({ numeroIdentificarSimulacao: id }),
    'back',
  );
  return (
    <Loaded query={projection} shapes={1}>
      {({ listaProjecao: years }) => (
        <Card>
          <LineChart
            title="Saldo projetado por ano"
            labels={years.map(({ numeroAno }) => String(numeroAno))}
            series={[{ name: 'Saldo', values: years.map(({ valorSaldoProjetado }) => Money.cents(valorSaldoProjetado)) }]}
            write={writeReais}
            writeTick={shortReais}
          />
        </Card>
      )}
    </Loaded>
  );
}
