import { useQuery } from '@tanstack/react-query';
import type { Navigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { CardRows } from '@/journeys/pages/CardRows';
import { LinkLine } from '../../kit/LinkLine';
import { INSURED } from '../../kit/queries';
import { listProposals } from '../operations';
import { filterPendingProposals } from './proposal';
import { STATE_TEXTS } from './states';

/** Earlier proposals that still need the customer's attention. If they can't be loaded, nothing is shown. */
export function PendingProposals({ navigation }: { navigation: Navigation }) {
  const { data = [] } = useQuery(
    {
      queryKey: [INSURED, 'dental proposals'],
      queryFn: async () => filterPendingProposals(await listProposals({ indicadorEmAberto: false })),
    },
    queryClient,
  );
  return (
    <CardRows>
      {data.map(({ numeroCotacaoLista: numeroCotacao, codigoEstadoPropostaLista }) => (
        <LinkLine
          key={numeroCotacao}
          icon="ui-clock"
          label={`Proposta ${numeroCotacao}`}
          description={STATE_TEXTS[codigoEstadoPropostaLista]}
          onPress={() => navigation.navigate('DentalProposalScreen', { numeroCotacao })}
        />
      ))}
    </CardRows>
  );
}
