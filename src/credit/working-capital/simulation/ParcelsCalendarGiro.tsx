/*
 * Lists the instalments of one simulation with their number, due date and amount. SimulationGiro
 * passes the simulation's code and has already asked for the same repayments by then. The list may
 * be missing from the answer, so listIn picks it out and the rows are built from that second
 * argument.
 */
import { withSlashes } from '@/core/date';
import type { ScreenProps } from '@/core/navigation';
import { inReais } from '@/core/text';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { GiroPage } from '../GiroPage';
import { useRepayments } from './simulation';

export default function ParcelsCalendarGiro({ route }: ScreenProps<{ simulateCode: number }>) {
  return (
    <GiroPage title="Calendário das parcelas">
      <Loaded
        query={useRepayments(route.params.simulateCode)}
        listIn={({ listaParcela }) => listaParcela}
        empty={{ title: 'Ainda não há parcelas' }}
      >
        {(_, parcels) => (
          <Details
            details={parcels.map(({ numeroParcela, dataVencimento, valorParcela }) => ({
              label: `${numeroParcela}ª · ${withSlashes(dataVencimento)}`,
              value: inReais(valorParcela),
            }))}
          />
        )}
      </Loaded>
    </GiroPage>
  );
}
