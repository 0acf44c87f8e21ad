import { telling } from '@/core/request';
import { isYes } from '@/core/text';
import { manager, type YesNo } from '../shared/gateway';
import type { Participant } from './institutions';

/** The type of screen that asks for the banks. */
export const TypeRequestView = {
  HOME: 1,
  EXTRATO_MULTIBANCO: 2,
  AGENDA_FINANCEIRA: 3,
  PERFIL_CONSUMO: 4,
  PLANEJAMENTO_FINANCEIRO: 5,
  TELA_INICIAL_IR: 6,
  SELECT_TAX_HELP: 7,
} as const;
export type RequestView = keyof typeof TypeRequestView;

export interface Institution {
  codigoInstituicao: number;
  numeroMarcaParticipanteOpenbanking: number;
  nomeInstituicao: string;
  /** "S", "T" or "P" if all or some of its data are shown. With any other value, none are. */
  indicadorExibicaoDadoInstituicao: string;
}

export interface BankList {
  quantidadeListaInstituicao: number;
  listaInstituicao?: Institution[];
  /** The customer's consent for another bank to share data is about to expire. */
  indicadorAutorizacaoVincendoOpenFinance: YesNo;
  /** The customer is using the finance manager for the first time. */
  indicadorVisualizacaoInstrucao: YesNo;
  /** A bank's first data are still missing, so all sums would be wrong. */
  indicadorVisualizacaoEspera: YesNo;
  /** Newer data are on their way. */
  indicadorVisualizacaoSincronizacao: YesNo;
  timestampSolicitacaoSincronizacao: string;
  /** What the customer should know about the last synchronisation, for example that a bank has failed. */
  codigoMensagemSincronizacao?: string;
  textoMensagemSincronizacao?: string;
}

/** Also makes the server update the data of other banks if they are old. */
export const fetchBankList = manager.post<
  { numeroSequencialAcionamento: number; codigoTipoAcionamentoOperacao: number; listaInstituicaoParticipante?: Participant[] },
  BankList
>('openbanking/v1/instituicoes/listar', telling('indicadorVisualizacaoEspera'));

export const updateBankView = manager.post<{
  indicadorExibicaoDadoInstituicao: YesNo;
  numeroMarcaParticipanteOpenbanking: number;
}>('openbanking/v1/instituicoes/alterar/visualizacao', { mayBeEmpty: true });

/** What `mustPresentStatementItem` calls the invitation to add other banks. */
export const INFOCARD_TYPE = 'INFOCARD_OTHER_BANKS';
/** Whether the bank wants the customer to see this card now. */
export const mustPresentStatementItem = manager.post<{ codigoTipoItem: string }, boolean, { indicadorApresentacao: YesNo }>(
  'openbanking/v1/parametros/apresentar',
  { read: ({ indicadorApresentacao }) => isYes(indicadorApresentacao) },
);
