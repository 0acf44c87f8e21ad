/*
 * Declares the bank's operations on charges with the shapes of their requests and answers. They
 * are all created from one gateway by path, and the sandbox answers these same constants. The two
 * list operations work in pages, whereas the payments of a charge come in a single answer. Options
 * adapt single operations, for example by taking a list out of its wrapper or giving the text for
 * an empty answer.
 */
import { gateway, telling } from '@/core/request';
import type { Credited } from '../shared/totals';

export interface ChargeSummary {
  numeroSolicitacaoPagamento: number;
  nomeSolicitacaoPagamento: string;
  valorSolicitacaoPagamento: number;
  quantidadePagamentos: number;
  valorRecebidoSolicitacaoPagamento: number;
  /** "YYYY-MM-DD" */
  dataCriacaoSolicitacaoPagamento: string;
}

/** Dates are "YYYY-MM-DD", or "" for no limit. */
export interface ChargeFilter {
  initialCreationDate?: string;
  finalCreationDate?: string;
  initialDueDate?: string;
  finalDueDate?: string;
  /**
   * Documents travel as numbers, so leading zeros are lost: 00123 becomes 123. Compare them as
   * numbers, not as text.
   */
  payerCPF?: number;
  payerCNPJ?: number;
}

/**
 * A request can hold several of these. The filter chips use the same values as ids, so a change
 * here has to be made there too.
 */
export type Situation = 'ativa' | 'a_vencer' | 'vencida' | 'paga';

/**
 * The summary's fields are optional here, which is why the loader of a paid charge can fall back
 * on a count from the list.
 */
export interface ChargeInfo extends Partial<ChargeSummary> {
  descricaoSituacaoNegocial: string;
  /** Absent if the charge can no longer be paid. */
  urlSolicitacaoPagamento?: string;
  exibeExcluir: boolean;
  exibeQRCode: boolean;
  aceitaPagamentoCartao: boolean;
  aceitaPagamentoDebitoEmConta: boolean;
  aceitaPagamentoPix: boolean;
  aceitaPagamentoBoleto: boolean;
  aceitaPagamentoParcelado: boolean;
  aceitaPagamentoPontos: boolean;
  aceitaPagamentoOpenFinance: boolean;
  /** "YYYY-MM-DD" */
  dataVencimento?: string;
  dataLimite?: string;
  percentualJuros?: number;
  percentualMulta?: number;
  descontos?: { dataLimiteParaAplicarDesconto: string; valorNominalDesconto: number }[];
  nomeDevedor?: string;
}

export interface ChargePayment extends Credited {
  numeroPagamento: number;
  nomePagador: string;
  nomeTipoPagamento?: string;
}

/**
 * Carries much the same facts as a ChargeSummary, but with other names for the title, the count
 * and the received total, and with dots in the date. Code for one list can't read the other
 * without a conversion.
 */
export interface ContactCharge {
  numeroSolicitacaoPagamento: number;
  nomeSolicitacaoPagamentoPessoaFisica: string;
  valorSolicitacaoPagamento: number;
  /** "DD.MM.YYYY" and "HH.mm.ss" */
  dataCriacaoSolicitacaoPagamento?: string;
  horarioCriacaoSolicitacaoPagamento?: string;
  quantidadeTotalPagamento: number;
  valorTotalPagamento: number;
}

interface Pages<T> {
  /**
   * The sandbox puts the size of the current page here, not the total. Whether more follows is
   * told by the indicator below.
   */
  quantidadeOcorrenciaLista: number;
  listaOcorrencia?: T[];
  indicadorContinuacaoPesquisa: 'S' | 'N';
}

type OfCharge = { numeroSolicitacaoPagamento: number };

const { post } = gateway('cck');

/** Without situations, all charges are returned. Pages start at 1. */
export const getChargeList = post<
  ChargeFilter & { numeroConvenio: number; listaSituacao: Situation[]; numeroProximoPagina: number },
  Pages<ChargeSummary>
>('v1/solicitacao-pagamento/listar');
export const getContactChargeList = post<
  { numeroIdentificadorDevedorSecretariaReceitaFederal: number; numeroProximoPagina: number },
  Pages<ContactCharge>
>('v1/solicitacao-pagamento/listarPorDevedor');

export const getChargeInfo = post<OfCharge, ChargeInfo>(
  'v1/solicitacao-pagamento/detalhar',
  telling('descricaoSituacaoNegocial', 'Não encontramos esta cobrança.'),
);
/**
 * This request calls the charge numeroSolicitacao, unlike the others. The read option unwraps the
 * list and turns an absent one into [], so callers get an array in both cases.
 */
export const getChargePayments = post<{ numeroSolicitacao: number }, ChargePayment[], { listaPagamento?: ChargePayment[] }>(
  'v1/solicitacao-pagamento/listarPagamentos',
  { read: ({ listaPagamento = [] }) => listaPagamento },
);
export const deleteCharge = post<OfCharge, object>('v1/solicitacao-pagamento/excluir', { mayBeEmpty: true });

/** Pictures and files are Base64. */
export const getChargeQrCode = post<OfCharge, { imagemQrcodePix: string; urlPix: string }>(
  'v1/solicitacao-pagamento/gerarQrcode',
  { empty: 'Não foi possível gerar o QR Code.' },
);
export const postBankslip = post<OfCharge, { imagemBoleto: string }>('v1/boleto/gerarImagem', {
  empty: 'Não foi possível gerar o boleto.',
});
