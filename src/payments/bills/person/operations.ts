import { KovError } from '@/core/errors';
import { service } from '@/core/request';
import type { BalanceGroup } from '@/journeys/balances';
import { type CodeRecord, type EnteredCode, UNKNOWN_KIND, withFullFifthField } from '../shared/code';
import { type BillReceipt, type CreditCard, payments, withReceipt } from '../shared/operations';
import type { Parameter } from './parameters';

/** A bill, with the customer's options for paying it. */
export interface PrePayment {
  parametros: Parameter[];
  gruposSaldos?: BalanceGroup[];
  cartoesCredito?: CreditCard[];
  /** "S" if the option is available. */
  parcelamento?: { cartao?: string; credito?: string };
  /** "N" if the customer has no points. */
  indicadorProgramaPontos?: string;
  limitePagamento?: string;
  avisoHorario?: string;
}

/** Each of the two services puts its answers into a record. */
type InService<T> = { servicoPagamentoTitulo: T } | { servicoPagamentoConvenio: T };
export const contentOf = <T>(answer: InService<T>): T =>
  'servicoPagamentoTitulo' in answer ? answer.servicoPagamentoTitulo : answer.servicoPagamentoConvenio;

export type PaymentData = InService<PrePayment>;

/** The bill's parameters by key, including the customer's choices. */
export type PaymentRecord = Record<string, string | number | null | undefined>;

export interface PaidBill extends BillReceipt {
  /** "N" if automatic debit isn't possible for this kind of bill. */
  indicadorDebitoAutomatico: string;
}

const titles = service('ServicoPagamentoTitulo');
const agreements = service('ServicoPagamentoConvenio');

type Repricing = { dataPagamento?: string; codigoTipoServicoPagamento?: '2' };
export const requestPreTitlePayment = titles.post<CodeRecord & Repricing, PaymentData>('prePagamento');
export const requestPreAgreementPayment = agreements.post<CodeRecord & Repricing, PaymentData>('prePagamento');

/** The answer contains the parameters for paying, such as `duplicado` and the payment's `identificadorPagamento`. */
export const requestValidateTitlePaymentData = titles.post<PaymentRecord, PaymentData>('validarPagamento');
export const requestValidateAgreementPaymentData = agreements.post<PaymentRecord, PaymentData>('validarPagamento');

const paying = { changes: true, read: (answer: InService<PaidBill>) => withReceipt(contentOf(answer)) } as const;

/** Paying needs the password in `senhaConta`. */
export const payTitle = titles.post<PaymentRecord, PaidBill, InService<PaidBill>>('efetivarPagamento', paying);
export const payAgreement = agreements.post<PaymentRecord, PaidBill, InService<PaidBill>>('efetivarPagamento', paying);

/** Refused if the bank doesn't know the payment yet. */
export const findPayment = payments.post<{ identificadorPagamento: string }, PaidBill>('v1/contas/consultarPagamento', {
  read: withReceipt,
});

export const requestProgramaPontosData = payments.post<{ valor: string }, { saldoPontos: number; pontosNecessarios: number }>(
  'v1/contas/programaPontos',
  { empty: 'Não foi possível consultar seus pontos. Tente de novo.' },
);

/** Loads the parameters for the screen "PaymentDetail". */
export async function requestPrePayment({ paymentType, barCodeParams }: EnteredCode) {
  if (!paymentType) throw new KovError(UNKNOWN_KIND);
  if (paymentType === 'CONVENIO') return { paymentData: await requestPreAgreementPayment(barCodeParams), isConvenio: true };
  return { paymentData: await requestPreTitlePayment(withFullFifthField(barCodeParams)), isConvenio: false };
}
