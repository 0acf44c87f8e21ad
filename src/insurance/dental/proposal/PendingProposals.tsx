/*
 * Lists signed or cancelled proposals that need attention, and opens DentalProposalScreen for the
 * one pressed.
 */
import type { Navigation } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { CardRows } from '@/journeys/pages/CardRows';
import { LinkLine } from '../../kit/LinkLine';
import { listProposals } from '../operations';
import { filterPendingProposals } from './proposal';
import { STATE_TEXTS } from './states';

/** Earlier proposals that still need the customer's attention. If they can't be loaded, nothing is shown. */
export function PendingProposals({ navigation }: { navigation: Navigation }) {
  // The empty default covers both loading and failure. The filter keeps every state in
  // CONTRACT_STATE except COLD, so unfinished drafts don't appear here.
  const { data = [] } = useAnswer(listProposals, { indicadorEmAberto: false }, { select: filterPendingProposals });
  // The description comes from STATE_TEXTS, so a new pending state needs a text there too.
  return (
    <CardRows empty="left out">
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
