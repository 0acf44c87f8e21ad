import { open } from '@/core/open';
import { changeAnswer, lasting, useAnswer } from '@/core/query';
import { isYes } from '@/core/text';
import { KovInfoCard } from '@/ui-kit/row/KovInfoCard';
import type { FinanceProps } from '../shared/leave';
import { financeClick } from '../shared/tracking';
import { labelOf, targetOf } from './info-card';
import { fetchInfoCardParams, incrementVisualizationCounter } from './operations';

const FROM_HOME = 'agendamentos_home';

export type CardHost = FinanceProps<{ comeFromHome?: boolean }>;

const findCard = lasting(({ origem }: { origem: string; route?: string }) => fetchInfoCardParams({ origem }).catch(() => null));

/** An offer by the bank below the scheduled entries. If it can't be loaded, nothing is shown. */
export function ScheduledPaymentsInfoCard({ navigation, route }: CardHost) {
  // The list may draw this component anew. With the route in the input, the card stays closed on this screen.
  const visit = { origem: route.params.comeFromHome ? FROM_HOME : '', route: (route as { key?: string }).key };
  const { data: card } = useAnswer(findCard, visit);
  if (!card || !isYes(card.indicadorExibicao)) return null;

  const end = (event: string) => {
    financeClick(event + labelOf(card));
    changeAnswer(findCard, visit, () => null);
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
