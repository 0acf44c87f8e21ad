import { manager, type YesNo } from '../shared/gateway';
import type { Participant } from './institutions';

/** Which kind of screen asks for the banks. */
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
  /** "S", "T" and "P": all or a part of it shows. */
  indicadorExibicaoDadoInstituicao?: string;
}

export interface BankList {
  quantidadeListaInstituicao?: number;
  listaInstituicao?: Institution[];
  /** The consent by which another bank shares its data is about to expire. */
  indicadorAutorizacaoVincendoOpenFinance?: YesNo;
  /** The customer is new here. */
  indicadorVisualizacaoInstrucao?: YesNo;
  /** A bank's data haven't come even once, so nothing would add up yet. */
  indicadorVisualizacaoEspera?: YesNo;
  /** Newer data are on their way. */
  indicadorVisualizacaoSincronizacao?: YesNo;
  timestampSolicitacaoSincronizacao?: string;
  codigoMensagemSincronizacao?: string;
  textoMensagemSincronizacao?: string;
}

/** Also has the other banks' data brought in, where they are old. */
export const fetchBankList = manager.post<
  { numeroSequencialAcionamento: number; codigoTipoAcionamentoOperacao: number; listaInstituicaoParticipante?: Participant[] },
  BankList
>('openbanking/v1/instituicoes/listar');

export const updateBankView = manager.post<{
  indicadorExibicaoDadoInstituicao: YesNo;
  numeroMarcaParticipanteOpenbanking: number;
}>('openbanking/v1/instituicoes/alterar/visualizacao', { mayBeEmpty: true });
