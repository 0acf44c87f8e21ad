/*
 * Declares the requests of the loan transfer journey and the shapes they exchange with the bank.
 * The start request feeds the home screen; the others follow the flow: lines for a bank, contract
 * types for the instalments, simulation, texts and finally the signed request. The draft keeps
 * cents, so its values pass through `Money.reais` before they fit these types.
 */
import { gateway, having } from '@/core/request';
import type { DebitFlags } from '../authorisation/debits';
import type { TermFigures } from '../shared/figures';

// Amounts are in reais.

const cdc = gateway('cdc');

export interface ApprovedBank {
  codigoInstituicao: string;
  nomeInstituicao: string;
}
/** A request to transfer a loan from another bank, with its current state. */
export interface Intention {
  numeroProposta: string;
  identificadorSolicitacao: string;
  codigoLinhaCredito: number;
  nomeInstituicao: string;
  textoSituacao: string;
  /**
   * The lines are joined in this order for the follow-up, and an empty text gives a blank line.
   */
  listaComprovantePendencia?: { textoComprovanteLinha?: string }[];
}
/**
 * Each list may be missing, so readers supply an empty one.
 */
export interface PortabilityStart {
  listaInstituicao?: ApprovedBank[];
  /** Questions and answers are in the same order. */
  listaQuestao?: { textoQuestao: string }[];
  listaResposta?: { textoResposta: string }[];
  listaIntencao?: Intention[];
}
export const getPortabilityStart = cdc.post<void, PortabilityStart>('v1/portabilidade/consultarInicio', {
  empty: 'Erro ao consultar a portabilidade.',
});
/**
 * Succeeds without any content in the reply.
 */
export const dismissSplash = cdc.post('v1/portabilidade/registrarApresentacao', { mayBeEmpty: true });

/** Deducts the instalments from a salary or benefit. */
export interface Consignor {
  numeroConvenio: number;
  nomeConvenio: string;
}
export interface PortableLine {
  codigoLinhaCredito: number;
  nomeLinhaCredito: string;
  textoDescricao: string;
  /** Only for payroll lines. */
  listaConvenio?: Consignor[];
}
export const listPortableLines = cdc.post<Pick<ApprovedBank, 'codigoInstituicao'>, { listaLinha?: PortableLine[] }>(
  'v1/portabilidade/listarLinhas',
);

/**
 * The draft fills this with the instalment count and value, so a change to either can change the
 * types on offer.
 */
export interface ContractTypeQuery {
  quantidadeParcela: number;
  siglaSistema: string;
  valorParcelaKovara: number;
  valorParcelaInstituicaoFinanceira: number;
}
/**
 * Both lists may be missing. A loan can then be simulated without a contract type.
 */
export interface ContractTypes {
  listaTipoEntidade?: { codigoTipoEntidade: number }[];
  listaTipoContrato?: { codigoTipoContrato: string; textoTipoContrato: string }[];
}
export const listarTiposContrato = cdc.post<ContractTypeQuery, ContractTypes>('v1/portabilidade/listarTiposContrato');

/**
 * Optional fields that are undefined disappear from the JSON. `numeroConvenio` is required, and 0
 * stands for a loan without a consignor.
 */
export interface ForeignLoan {
  codigoInstituicao?: string;
  codigoLinhaCredito?: number;
  numeroConvenio: number;
  numeroMatricula?: string;
  numeroContratoOrigem?: string;
  codigoTipoContrato?: string;
  codigoTipoEntidade?: number;
  quantidadeParcela: number;
  valorParcelaInstituicaoFinanceira: number;
  valorSaldoDevedor: number;
}
export const simulatePortability = cdc.post<ForeignLoan, TermFigures>('v1/portabilidade/simular', {
  empty: 'Erro ao simular a portabilidade.',
});

/**
 * Built from the line, the consignor and the debit choices, with no amounts.
 */
export interface TextsQuery extends DebitFlags {
  codigoTipoParticularidadePessoa: number;
  codigoLinhaCredito?: number;
  numeroConvenio: number;
}
/**
 * Expands to four optional lists, such as `listaTextoPagamento`.
 */
type PortabilityTexts = Partial<
  Record<`listaTexto${'Autorizacao' | 'Cancelamento' | 'Particularidade' | 'Pagamento'}`, { textoLinha: string }[]>
>;
export const forcenerInformacoesComplementaresInclusaoIntencaoPortabili = cdc.post<TextsQuery, PortabilityTexts>(
  'v1/portabilidade/informacoesComplementares',
);

/**
 * Sends the loan and the debit choices together, so the bank can check the terms again before it
 * records the request.
 */
export const includeIntention = cdc.post<
  ForeignLoan & TextsQuery & { identificadorSolicitacao: string; telefone?: string },
  Intention
>('v1/portabilidade/incluirIntencao', { signed: true, ...having('numeroProposta') });
