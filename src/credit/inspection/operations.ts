/*
 * Describes the inspection data and the requests that read and change it. An inspection is
 * addressed by two numbers, which serviceOf takes from an operation and which go along when photos
 * are listed or sent and when the inspection is completed. Signatures are filed apart from this,
 * under a protocol number of the contract.
 */
import { gateway } from '@/core/request';

/**
 * Photos and operations have separate code ranges that must not be mixed: a refused photo has 3,
 * an operation with refused photos has 9.
 */
export const InspectionStateCodes = {
  CODIGO_TIPO_ESTADO_IMAGEM_PRIMEIRO_ENVIO: 0,
  CODIGO_TIPO_ESTADO_IMAGEM_ENTREGUE: 1,
  CODIGO_TIPO_ESTADO_IMAGEM_APROVADA: 2,
  CODIGO_TIPO_ESTADO_IMAGEM_RECUSADA: 3,
  TEXTO_TIPO_ESTADO_IMAGEM_ENTREGUE: 'Aguardando análise',
  TEXTO_TIPO_ESTADO_IMAGEM_APROVADA: 'Aprovada',
  TEXTO_TIPO_ESTADO_IMAGEM_RECUSADA: 'Recusada',
  CODIGO_TIPO_ESTADO_OPERACAO_FOTOS_RECUSADAS: 9,
  CODIGO_TIPO_ESTADO_OPERACAO_AGUARDANDO_ENVIO: 44,
  CODIGO_TIPO_ESTADO_OPERACAO_ENVIO_INICIADO: 45,
  CODIGO_TIPO_ESTADO_OPERACAO_AGUARDANDO_ANALISE: 46,
  CODIGO_TIPO_ESTADO_OPERACAO_FOTOS_APROVADAS: 50,
} as const;

export interface FinancedItem {
  nomeItemFinanciado: string;
  chassi: string;
  /** Photos that have to be sent, or sent again. */
  quantidadeFotos: number;
}

/** One inspection, which the bank calls a technical service. */
interface ServiceKey {
  numeroServicoTecnico: number;
  /**
   * Both numbers are needed to address an inspection, and several operations may still share the
   * pair.
   */
  numeroSequencialRealizacaoServico: number;
}

/** Number, amount and deadline are already formatted. */
export interface Operation extends ServiceKey {
  numeroOperacao: string;
  valorOperacao: string;
  dataMaxima: string;
  /**
   * May be missing, in which case the number of vehicles is shown as "x".
   */
  itensFinanciados?: FinancedItem[];
  /**
   * While false, finishInspection stops before asking or sending anything.
   */
  podeEnviarVistoria: boolean;
  /**
   * The state of the service itself. It becomes 45 once sending has begun.
   */
  codigoTipoEstadoServicoTecnico: number;
  /** The number under which the contract's signatures are filed. */
  protocoloGpa: number;
}

export interface StateGroup {
  /**
   * Applies to all operations in the group, which don't carry this code themselves.
   */
  codigoTipoEstado: number;
  textoTipoEstado: string;
  operacoes?: Operation[];
}

export interface Photo {
  /**
   * Goes back to the bank with codigoTipoImagem when a photo is sent, to say which place it fills.
   */
  numeroResultadoExecucaoFormulario: number;
  codigoTipoImagem: number;
  nomeTipoImagem: string;
  /**
   * Missing as long as there is no picture, and the slot then counts as unfilled.
   */
  base64?: string;
  codigoTipoEstadoImagem: number;
  textoTipoJustificativa?: string;
  justificativaEstadoImagem?: string;
}

export interface Signer {
  nome: string;
  papel: string;
  /** Undefined until it has been signed. */
  dataAssinatura?: string;
}
interface ProtocolDetail {
  intervenientesPf?: Signer[];
  /**
   * Companies don't sign themselves but through their representatives, who are listed as signers.
   */
  intervenientesPj?: { razaoSocial: string; representantes?: Signer[] }[];
}

const gst = gateway('gst');

/**
 * An operation would fit the type as it is, but its vehicles and amounts would then be sent along.
 * Picking the two fields keeps the request small.
 */
export const serviceOf = ({ numeroServicoTecnico, numeroSequencialRealizacaoServico }: ServiceKey): ServiceKey => ({
  numeroServicoTecnico,
  numeroSequencialRealizacaoServico,
});

interface StateGroups {
  estados?: StateGroup[];
}
export const listStateGroups = gst.get<void, StateGroups>('v1/operacoes_vistoria');
export const listPhotos = gst.post<ServiceKey & { chassi: string }, { imagens?: Photo[] }>('v1/listar_imagens', {
  empty: 'Erro ao consultar fotos.',
});

interface SentPhoto extends ServiceKey, Pick<Photo, 'numeroResultadoExecucaoFormulario' | 'codigoTipoImagem' | 'base64'> {
  /** True for the first photo of an inspection, so that the bank knows that it has begun. */
  alterarEstadoServicoTecnico: boolean;
}
/**
 * An answer without content is a success here, whereas the other posts have an error text for it.
 */
export const sendPhoto = gst.post<SentPhoto>('v1/enviar_imagem', { mayBeEmpty: true });

export const concludeTechnicalService = gst.post<ServiceKey, object>('v1/concluir_servico_tecnico', {
  empty: 'Erro ao concluir serviço.',
  changes: true,
});

export const getProtocolDetail = gst.post<{ protocoloGpa: number }, ProtocolDetail>('v1/detalhar_protocolo', {
  empty: 'Erro ao consultar protocolo.',
});
