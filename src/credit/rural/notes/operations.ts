import { listNamed } from '@/core/request';
import { find, query } from '../requests';

/** Land whose harvest can be used for a note. It is sent back to the bank unchanged. */
export interface ProducingProperty {
  codigoImovelProducao: number;
  nomeImovel: string;
  nomeMunicipio: string;
}
export interface OperationalLimit {
  numeroLimiteOperacionalCliente: number;
  /** In reais. */
  valorLimiteOperacional: number;
  valorLimiteDisponivel: number;
  listaMercadoria: { codigoMercadoriaAutorizacao: number; nomeMercadoria: string }[];
  listaTabelaImovel: ProducingProperty[];
}
/** Empty for customers without a limit. */
export const consultarLimiteOperacional = find<void, Partial<OperationalLimit>>('cedulas/limite', (limit) => limit);

/** All possible fields of a request for a note. Each type of note uses some of them. */
export interface NoteTerms {
  numeroLimiteOperacionalCliente: number;
  /** In reais. */
  valorContratoOperacao: number;
  codigoMercadoriaAutorizacao: number;
  quantidadeOcorrenciaImovel: number;
  listaTabelaImovel: Pick<ProducingProperty, 'codigoImovelProducao'>[];
  codigoTipoCedula: number;
  codigoTipoTaxa: number;
  quantidadeParcela: number;
  codigoPeriodicidadePagamento: number;
  /** The day of the month. */
  diaVencimentoParcela: number;
  quantidadeParcelaCarencia: number;
  /** "DD.MM.YYYY" */
  dataVencimentoCedula: string;
}
export type SomeTerms = Partial<NoteTerms>;

/** What the bank tells about the cost of a note. It may leave out any of it. */
export interface SimulatedNote {
  /** The amount paid out, and the total to repay. */
  valorLiberado?: number;
  valorTotalPagamento?: number;
  valorParcela?: number;
  quantidadeParcela?: number;
  percentualJuroMensal?: number;
  dataVencimentoPrimeiraParcela?: string;
  dataVencimentoCedula?: string;
}
export const ACTION_CDR_SIMULAR_CEDULA_CAPITALIZADA = query<SomeTerms, SimulatedNote>('cedulas/simular-capitalizada');
export const ACTION_CDR_SIMULAR_PAGAMENTO_UNICO = query<SomeTerms, SimulatedNote>('cedulas/simular-pagamento-unico');
export const ACTION_CDR_CALCULAR_CEDULA_DESCONTO = query<SomeTerms, SimulatedNote>('cedulas/calcular-desconto');
/** The bank recognises the type of note by its type code and by which fields are present. */
export const ACTION_CDR_CONTRATAR_CPR_CANAIS = query<SomeTerms, Partial<NoteKey>>('cedulas/contratar', {
  signed: true,
  mayBeEmpty: false,
});

export interface NoteKey {
  codigoContratoOperacao: number;
}
export interface ListedNote extends NoteKey {
  textoEstadoCedula?: string;
  codigoTipoCedula?: number;
  nomeMercadoria?: string;
  valorContratoOperacao?: number;
  dataVencimentoCedula?: string;
}
export interface NoteInstalment {
  numeroParcela: number;
  valorParcelaSubcontrato: number;
  /** "YYYY-MM-DD" */
  dataVencimentoParcelaSubcontrato?: string;
  textoEstadoParcela?: string;
  dataLiquidacaoParcelaSubcontrato?: string;
}
export interface ConsultedNote {
  dataEmissaoCedula: string;
  dataVencimentoCedula: string;
  codigoPeriodicidadePagamento: number;
  /** "DD.MM.YYYY" */
  dataVencimento: string;
  listaParcela?: NoteInstalment[];
}
export const listarCPRCliente = find<
  Pick<NoteTerms, 'numeroLimiteOperacionalCliente'>,
  ListedNote[],
  { listaTabelaOcorrencia: ListedNote[] }
>('cedulas/listar', ({ listaTabelaOcorrencia = [] }) => listaTabelaOcorrencia, [{ codigoTipoCedula: Number }]);
/** Has no dates if the bank knows no more about a note than what is in the list. */
export const consultarCPR = find<NoteKey, Partial<ConsultedNote>>('cedulas/consultar', listNamed('listaParcela'));

export const simularLiquidacaoCPR = query<NoteKey, { valorTotalLiquidacao?: number }>('cedulas/simular-liquidacao');
/** The amount shown to the customer. The bank refuses any other. */
export const liquidarCPR = query<NoteKey & { valorTotalLiquidacao: number }, { valorTotalLiquidacao?: number }>(
  'cedulas/liquidar',
  { signed: true, mayBeEmpty: false },
);
export const cancelarCPR = query<NoteKey, { dataCancelamento?: string; horaCancelamento?: string }>('cedulas/cancelar', {
  signed: true,
  mayBeEmpty: true,
});
