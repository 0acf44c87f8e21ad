import { useQuery } from '@tanstack/react-query';
import { open } from '@/core/open';
import { queryClient } from '@/core/query';
import { KovInfoCard } from '@/ui-kit/row/KovInfoCard';
import type { FinanceProps } from '../shared/leave';
import { financeClick } from '../shared/tracking';
import { labelOf, targetOf } from './info-card';
import { fetchInfoCardParams, incrementVisualizationCounter } from './operations';

const FROM_HOME = 'agendamentos_home';

export type CardHost = FinanceProps<{ comeFromHome?: boolean }>;

/** An offer by the bank below the scheduled entries. If it can't be loaded, nothing is shown. */
export function ScheduledPaymentsInfoCard({ navigation, route }: CardHost) {
  const origem = route.params?.comeFromHome ? FROM_HOME : '';
  // The key contains the route, so that it loads only once and stays closed when the list above changes.
  const queryKey = ['finance', 'info card', origem, (route as { key?: string }).key];
  const { data: card } = useQuery(
    { queryKey, queryFn: () => fetchInfoCardParams({ origem }).catch(() => null), staleTime: Number.POSITIVE_INFINITY },
    queryClient,
  );
  if (card?.indicadorExibicao !== 'S') return null;

  const end = (event: string) => {
    financeClick(event + labelOf(card));
    queryClient.setQueryData(queryKey, null);
    incrementVisualizationCounter({ origem: FROM_HOME }).catch(() => {});
  };

  return (
    <KovInfoCard
      icon={card.nomeIcone}
      title={card.textoTitulo}
      description={card.textoMensagem}
      buttonLabel={card.textoTituloLink}
      buttonAction={() => {
        const target = targetOf(card);
        if (target) void open(target, navigation);
        end('CONFIRMAÇÃO_INFOCARD_TITULO_');
      }}
      onCloseAction={() => end('FECHAR_INFOCARD_TITULO_')}
    />
  );
}
