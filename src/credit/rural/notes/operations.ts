import { having, mayFindNothing } from '@/core/request';
import { agro } from '../requests';

/** Land whose harvest can be used for a note. It is sent back to the bank unchanged. */
interface ProducingProperty {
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
/** An empty record for customers without a limit. */
export const consultarLimiteOperacional = agro.post<void, Partial<OperationalLimit>>('v1/cedulas/limite');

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

/** The cost of a note. */
export interface SimulatedNote {
  /** The amount paid out, and the total to repay. */
  valorLiberado: number;
  valorTotalPagamento: number;
  valorParcela: number;
  quantidadeParcela: number;
  percentualJuroMensal: number;
  dataVencimentoPrimeiraParcela: string;
  dataVencimentoCedula: string;
}
export const ACTION_CDR_SIMULAR_CEDULA_CAPITALIZADA = agro.post<SomeTerms, SimulatedNote>('v1/cedulas/simular-capitalizada');
export const ACTION_CDR_SIMULAR_PAGAMENTO_UNICO = agro.post<SomeTerms, SimulatedNote>('v1/cedulas/simular-pagamento-unico');
export const ACTION_CDR_CALCULAR_CEDULA_DESCONTO = agro.post<SomeTerms, SimulatedNote>('v1/cedulas/calcular-desconto');
/** The bank recognises the type of note by its type code and by which fields are present. */
export const ACTION_CDR_CONTRATAR_CPR_CANAIS = agro.post<SomeTerms, NoteKey>('v1/cedulas/contratar', {
  signed: true,
  ...having('codigoContratoOperacao'),
});

export interface NoteKey {
  codigoContratoOperacao: number;
}
export interface ListedNote extends NoteKey {
  textoEstadoCedula: string;
  codigoTipoCedula: number;
  nomeMercadoria: string;
  valorContratoOperacao: number;
  dataVencimentoCedula: string;
}
interface NoteInstalment {
  numeroParcela: number;
  valorParcelaSubcontrato: number;
  /** "YYYY-MM-DD" */
  dataVencimentoParcelaSubcontrato: string;
  textoEstadoParcela: string;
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
export const listarCPRCliente = agro.post<
  Pick<NoteTerms, 'numeroLimiteOperacionalCliente'>,
  ListedNote[],
  { listaTabelaOcorrencia?: ListedNote[] }
>('v1/cedulas/listar', { read: ({ listaTabelaOcorrencia = [] }) => listaTabelaOcorrencia });
/** Nothing if the bank knows no more about a note than what is in the list. */
export const consultarCPR = agro.post<NoteKey, Partial<ConsultedNote>>('v1/cedulas/consultar', mayFindNothing);

export const simularLiquidacaoCPR = agro.post<NoteKey, { valorTotalLiquidacao?: number }>('v1/cedulas/simular-liquidacao');
/** The amount shown to the customer. The bank refuses any other. */
export const liquidarCPR = agro.post<NoteKey & { valorTotalLiquidacao: number }, { valorTotalLiquidacao: number }>(
  'v1/cedulas/liquidar',
  { signed: true, ...having('valorTotalLiquidacao') },
);
export const cancelarCPR = agro.post<NoteKey, { dataCancelamento?: string; horaCancelamento?: string }>('v1/cedulas/cancelar', {
  signed: true,
  mayBeEmpty: true,
});
