import { gateway } from '@/core/request';

const manager = gateway('gfp-multibanco-pj');

/** One of the banks whose data the customer has brought together here. */
export interface LinkedBank {
  codigoInstituicaoParticipante: string;
  numeroMarcaOpenBank: string;
}

interface GroupTotal {
  nomeGrupo: string;
  codigoGrupo: number;
  codigoCorGrupo?: string;
  valorTotalTransacaoGrupo: number;
}
export const fetchGroupConsumption = manager.post<
  { dataInicio: string; dataFim: string; listaInstituicaoFinanceira: LinkedBank[] },
  { listaGrupo?: GroupTotal[] }
>('openbanking/v1/consumo/grupo');

interface EventsQuery {
  listaInstituicaoParticipante: LinkedBank[];
  dataInicio: string;
  dataFim: string;
  quantidadeRegistro: number;
  [filter: string]: unknown;
}
interface FinanceEvent {
  codigoCorGrupoCategoria?: string;
  codigoGrupoCategoriaTransacao: number;
  textoDescricaoTransacao: string;
  valorTransacao?: number;
  /** "C" for money that came in. */
  codigoNaturezaContabilTransacao: string;
  /** "YYYY-MM-DD" */
  dataTransacao?: string;
}
export const fetchEvents = manager.post<EventsQuery, { listaLancamento?: FinanceEvent[] }>('openbanking/v1/lancamentos');

/** How much the customer wants to spend in a month, and has spent so far. In reais. */
export interface Planning {
  valorPrevisto?: number;
  valorUtilizado?: number;
}
export const fetchPlanning = manager.post<void, Planning>('openbanking/v1/planejamento/resumo');

export const fetchLinkedBanks = manager.post<void, { listaInstituicao?: LinkedBank[] }>(
  'openbanking/v4/contas/atualizacoes/listar',
);
