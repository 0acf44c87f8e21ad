import type { CodeRecord } from '../shared/code';
import { type BillReceipt, type CreditCard, payments, withReceipt } from '../shared/operations';

// Amounts are texts, "1.234,50", and days "DD/MM/YYYY".

export interface CompanyBill {
  linhaDigitavel: string;
  codigoBarra: string;
  dataVencimento?: string;
  /** The day on which the bank suggests paying. */
  dataSugerida: string;
  /** "S": the company says how much. */
  indicadorValorAlteravel?: string;
}

export interface CompanyAgreement extends CompanyBill {
  nomeConvenio: string;
  valor: string;
  qtCamposExtra?: string;
  /** Definitions of the fields that the issuer wants filled in. */
  [extraField: `campoExtra${string}`]: string | undefined;
}

export interface CompanyTitle extends CompanyBill {
  nomeBanco: string;
  nomeBeneficiario: string;
  documentoBeneficiario?: string;
  valorDocumento: string;
  valorJurosMulta?: string;
  valorOutrosAcrescimos?: string;
  valorDescontoAbatimento?: string;
  valorOutrosDescontos?: string;
}

export interface TitleQuery {
  /** "001" for the first look at a slip, "002" for its price on another day. */
  codServico: '001' | '002';
  data?: string;
  codigoBarraLida?: string;
  codigoBarraCobranca: string;
}

export interface CompanyPayment {
  codigoBarra: string;
  data: string;
  valor: string;
  /** A `typeCodeAgreement` or `typeCodeTitle` of the options to pay. */
  formaPagamento: string;
  identificadorCartao?: string;
  quantidadeParcelas?: number;
  [extraField: `campoExtra${string}`]: string | undefined;
}

export interface Validated {
  /** Names this one payment. */
  timestamp: string;
  valor: string;
  /** "1": the same bill was paid before. */
  duplicado?: string;
  /** Of an agreement. They go back to the bank as they came. */
  areaRebateInicio?: string;
  areaRebateFim?: string;
  rebate?: string;
  qtdVias?: string;
}

export interface CompanyPaid extends BillReceipt {
  /** Nothing is paid until somebody else of the company has signed too. */
  pendencia?: { mensagemCliente: string; numeroPendencia: string };
}

const empty = 'Não foi possível consultar esta conta. Tente de novo.';

export const requestPreAgreementPayment = payments.post<CodeRecord, CompanyAgreement>('v1/pj/convenio/prePagamento', { empty });
export const requestPreTitlePaymentSiloc = payments.post<TitleQuery, CompanyTitle>('v1/pj/titulo/prePagamentoSiloc', { empty });
export const listCompanyCards = payments.post<void, CreditCard[], { cartoesCredito?: CreditCard[] }>('v1/pj/cartoes', {
  read: ({ cartoesCredito = [] }) => cartoesCredito,
});

export const validateCompanyAgreement = payments.post<CompanyPayment, Validated>('v1/pj/convenio/validar', { empty });
export const validateCompanyTitle = payments.post<CompanyPayment, Validated>('v1/pj/titulo/validar', { empty });

const read = (paid: CompanyPaid) => (paid.pendencia ? paid : withReceipt(paid));

export const payCompanyAgreement = payments.post<Omit<Validated, 'duplicado'>, CompanyPaid, CompanyPaid>('v1/pj/convenio/pagar', {
  signed: true,
  read,
});
export const payCompanyTitle = payments.post<Pick<Validated, 'timestamp' | 'valor'>, CompanyPaid, CompanyPaid>(
  'v1/pj/titulo/pagar',
  { signed: true, read },
);

/** Refused while the bank knows of no such payment. */
export const findCompanyPayment = payments.post<{ timestamp: string }, CompanyPaid, CompanyPaid>('v1/pj/consultarPagamento', {
  read,
});
