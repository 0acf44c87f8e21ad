import { listWith, withMembers } from '@/core/request';
import type { Participant } from '../banks/institutions';
import { type Dates, manager } from '../shared/gateway';

/** In reais, without a sign. */
export interface Movement {
  valorTotalEntrada?: number;
  valorTotalSaida?: number;
}

const withTotals = withMembers({
  valorTotalEntrada: /^valor\w*(entrada|credito)/i,
  valorTotalSaida: /^valor\w*(saida|debito)/i,
});

export const fetchConsolidatedFinancialMovement = manager.post<
  Dates & { listaInstituicaoParticipante: Participant[] },
  Movement & { listaInstituicao: (Movement & { nomeInstituicao: string })[] }
>('openbanking/v1/movimentacaofinanceira/consultar', {
  read: (answer) => ({ ...withTotals(answer), listaInstituicao: listWith(answer, 'nomeInstituicao').map(withTotals) }),
});
