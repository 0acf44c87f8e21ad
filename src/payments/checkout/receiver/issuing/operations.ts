/*
 * Declares the data that issuing exchanges with the gateway, and the two operations for it.
 * chargeBody fills ChargeBody from the draft, and the draft has a place for the IssuedCharge that
 * comes back. Amounts are in reais here, unlike in the draft.
 */
import { gateway, having } from '@/core/request';
import type { PaymentType } from '../../shared/codes';

export interface Debtor {
  /** Formatted. */
  cpfCnpj: string;
  nome: string;
  apelido?: string;
  email?: string;
  ddd?: string;
  /** "99999-0000" */
  telefone?: string;
  endereco?: string;
  complemento?: string;
  bairro?: string;
  cidade?: string;
  uf?: string;
  cep?: string;
}

/** Dates are "YYYY-MM-DD". */
export interface ChargeBody {
  numeroConvenio: number;
  nomeSolicitacaoPagamento: string;
  /** 0 lets the payer choose. */
  valorSolicitacaoPagamento: number;
  /**
   * The key code is filled in only for Pix entries.
   */
  listaTipoPagamento: { codigoTipoPagamento: PaymentType; codigoChavePagamentoInstantaneo?: string }[];
  /**
   * True exactly when the draft has a due date.
   */
  indicadorPagamentoUnico: boolean;
  /** "YYYY-MM-DD 23:59:59" */
  timestampLimiteSolicitacaoPagamento?: string;
  /**
   * Left out for a charge without a due date, as are the rates, discounts and devedor.
   */
  dataVencimento?: string;
  percentualJuros?: number;
  percentualMulta?: number;
  /** The dates in here are "DD/MM/YYYY". */
  descontos?: { dataLimiteParaAplicarDesconto: string; valorNominalDesconto: number; valorPercentualDesconto: 0 }[];
  codigoPessoa?: number;
  devedor?: Debtor;
}

export interface IssuedCharge {
  numeroSolicitacaoPagamento: number;
  urlSolicitacaoPagamento?: string;
}

const { get, post } = gateway('cck');

/**
 * Gives reais, which the selection screen turns into cents before comparing.
 */
export const getBankslipMinValue = get<void, { valorMinimoBoleto: number }>('v1/valorBoleto/buscarValorMinimoBoleto', {
  empty: 'Não foi possível consultar o valor mínimo do boleto.',
});
export const postCharge = post<ChargeBody, IssuedCharge>('v1/solicitacao-pagamento/incluir', {
  changes: true,
  ...having('numeroSolicitacaoPagamento', 'Não foi possível confirmar a emissão da cobrança.'),
});
