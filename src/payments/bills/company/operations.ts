import type { MissingSignature } from '@/core/errors';
import type { CodeRecord } from '../shared/code';
import { type BillReceipt, type CreditCard, payments, withReceipt } from '../shared/operations';
import type { TitlePrice } from './price';

// Amounts are texts such as "1.234,50", dates are "DD/MM/YYYY".

export interface CompanyBill {
  linhaDigitavel: string;
  codigoBarra: string;
  dataVencimento?: string;
  /** The payment date that the bank suggests. */
  dataSugerida: string;
  /** "S" if the company can choose the amount. It always can if the bill has none. */
  indicadorValorAlteravel: string;
}

export interface CompanyAgreement extends CompanyBill {
  nomeConvenio: string;
  valor: string;
  qtCamposExtra: string;
  /** Definitions of additional fields that the issuer requires. */
  [extraField: `campoExtra${string}`]: string | undefined;
}

export interface CompanyTitle extends CompanyBill, TitlePrice {
  nomeBanco: string;
  nomeBeneficiario: string;
  documentoBeneficiario?: string;
}

export interface TitleQuery {
  /** "001" loads a slip for the first time, "002" calculates its price for another date. */
  codServico: '001' | '002';
  data?: string;
  codigoBarraLida?: string;
  codigoBarraCobranca: string;
}

export interface CompanyPayment {
  codigoBarra: string;
  data: string;
  valor: string;
  /** The `typeCodeAgreement` or `typeCodeTitle` of a payment option. */
  formaPagamento: string;
  identificadorCartao?: string;
  quantidadeParcelas?: number;
  [extraField: `campoExtra${string}`]: string | undefined;
}

export interface Validated {
  /** Identifies this payment. */
  timestamp: string;
  valor: string;
  /** "1" if the same bill has been paid before. */
  duplicado?: string;
  /** Only for utility and tax bills. They have to be sent back unchanged. */
  areaRebateInicio?: string;
  areaRebateFim?: string;
  rebate?: string;
  qtdVias?: string;
}

export interface CompanyPaid extends BillReceipt {
  /** The payment waits until another user of the company has signed it. */
  pendencia?: MissingSignature;
}

const empty = 'Não foi possível consultar esta conta. Tente de novo.';

export const requestPreAgreementPayment = payments.post<CodeRecord, CompanyAgreement>('v1/pj/convenio/prePagamento', { empty });
export const requestPreTitlePaymentSiloc = payments.post<TitleQuery, CompanyTitle>('v1/pj/titulo/prePagamentoSiloc', { empty });
export const listCompanyCards = payments.post<void, CreditCard[], { cartoesCredito?: CreditCard[] }>('v1/pj/cartoes', {
  read: ({ cartoesCredito = [] }) => cartoesCredito,
});

export const validateCompanyAgreement = payments.post<CompanyPayment, Validated>('v1/pj/convenio/validar', { empty });
export const validateCompanyTitle = payments.post<CompanyPayment, Validated>('v1/pj/titulo/validar', { empty });

const readsPaid = { readsPendency: true, read: (paid: CompanyPaid) => (paid.pendencia ? paid : withReceipt(paid)) };

export const payCompanyAgreement = payments.post<Omit<Validated, 'duplicado'>, CompanyPaid>('v1/pj/convenio/pagar', {
  signed: true,
  ...readsPaid,
});
export const payCompanyTitle = payments.post<Pick<Validated, 'timestamp' | 'valor'>, CompanyPaid>('v1/pj/titulo/pagar', {
  signed: true,
  ...readsPaid,
});

/** Refused if the bank doesn't know the payment yet. */
export const findCompanyPayment = payments.post<{ timestamp: string }, CompanyPaid>('v1/pj/consultarPagamento', readsPaid);
