import type { Participant } from '../banks/institutions';
import { manager, type YesNo } from '../shared/gateway';
import type { ExpectedBalances } from '../statement/operations';

/** The scheduled amounts: the total, and separately those of this bank and of others. They have no sign. */
export interface ConsolidatedFutureEvents extends ExpectedBalances {
  codigoNaturezaContabilTransacao?: string;
  quantidadeTransacao: number;
  valorTransacao?: number;
  quantidadeTransacaoKovara?: number;
  quantidadeTransacaoOpenFinance?: number;
}

export const fetchConsolidatedFutureEventsMultiBank = manager.post<
  { startDate: string; endDate: string; listaInstituicaoParticipante: Participant[] },
  ConsolidatedFutureEvents
>('openbanking/v1/transacoes/agendadas/multibanco');

export interface InfoCard {
  indicadorExibicao?: YesNo;
  nomeIcone?: string;
  textoTitulo?: string;
  textoMensagem?: string;
  textoTituloLink?: string;
  /** "NAVIGATE" opens a route, "OPEN" a screen in another bundle ("bundle:screen"). */
  textoLinkServico?: string;
  textoLinkEncaminhamento?: string;
}

export const fetchInfoCardParams = manager.post<{ origem: string }, InfoCard>('openbanking/v1/parametros/direcionar');

export const incrementVisualizationCounter = manager.post<{ origem: string }>('openbanking/v1/parametros/visualizacao', {
  mayBeEmpty: true,
});
