import { useAskedOnce } from '@/core/query';
import { Money, writeReais } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { shortReais } from '@/journeys/charts/axis';
import { LineChart } from '@/journeys/charts/LineChart';
import { Loaded } from '@/journeys/pages/Loaded';
import { useFailure } from '../../shared/useFailure';
import { postGetJuniorProjection } from './operations';

/** How the simulated plan will grow. */
export function Projection({ id }: { id: number }) {
  const projection = useFailure(
    useAskedOnce(() => postGetJuniorProjection({ numeroIdentificarSimulacao: id }), { of: id }),
    'back',
  );
  return (
    <Loaded query={projection} isPart>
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
