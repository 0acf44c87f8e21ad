import { KovError } from '@/core/errors';
import { service } from '@/core/request';
import type { BalanceGroup } from '@/journeys/balances';
import { type CodeRecord, type EnteredCode, UNKNOWN_KIND, withFullFifthField } from '../shared/code';
import { type BillReceipt, type CreditCard, payments, withReceipt } from '../shared/operations';
import type { Parameter } from './parameters';

/** A bill, and what this customer can pay it with. */
export interface PrePayment {
  parametros: Parameter[];
  gruposSaldos?: BalanceGroup[];
  cartoesCredito?: CreditCard[];
  /** "S" for what is on offer. */
  parcelamento?: { cartao?: string; credito?: string };
  indicadorProgramaPontos?: string;
  limitePagamento?: string;
  avisoHorario?: string;
}

export interface PaymentData {
  servicoPagamentoTitulo?: PrePayment;
  servicoPagamentoConvenio?: PrePayment;
}

/** The bill's parameters by their keys, with what the customer has chosen. */
export type PaymentRecord = Record<string, string | number | null | undefined>;

export interface PaidBill extends BillReceipt {
  /** "S": the agreement can be paid by automatic debit. */
  indicadorDebitoAutomatico?: string;
}

const titles = service('ServicoPagamentoTitulo');
const agreements = service('ServicoPagamentoConvenio');
const empty = 'Não foi possível consultar esta conta. Tente de novo.';

type Repricing = { dataPagamento?: string; codigoTipoServicoPagamento?: '2' };
export const requestPreTitlePayment = titles.post<CodeRecord & Repricing, PaymentData>('prePagamento', { empty });
export const requestPreAgreementPayment = agreements.post<CodeRecord, PaymentData>('prePagamento', { empty });

/** Their parameters are those to pay with: among them `duplicado`, and `identificadorPagamento` for this one payment. */
export const requestValidateTitlePaymentData = titles.post<PaymentRecord, PaymentData>('validarPagamento', { empty });
export const requestValidateAgreementPaymentData = agreements.post<PaymentRecord, PaymentData>('validarPagamento', { empty });

/** Both carry the password in `senhaConta`. */
export const payTitle = titles.post<PaymentRecord, PaidBill, PaidBill>('efetivarPagamento', { changes: true, read: withReceipt });
export const payAgreement = agreements.post<PaymentRecord, PaidBill, PaidBill>('efetivarPagamento', {
  changes: true,
  read: withReceipt,
});

/** Refused while the bank knows of no such payment. */
export const findPayment = payments.post<{ identificadorPagamento: string }, PaidBill, PaidBill>('v1/contas/consultarPagamento', {
  read: withReceipt,
});

export const requestProgramaPontosData = payments.post<{ valor: string }, { saldoPontos: number; pontosNecessarios: number }>(
  'v1/contas/programaPontos',
  { empty: 'Não foi possível consultar seus pontos. Tente de novo.' },
);

export function contentOf({ servicoPagamentoTitulo, servicoPagamentoConvenio }: PaymentData): PrePayment {
  const content = servicoPagamentoTitulo ?? servicoPagamentoConvenio;
  if (!content?.parametros?.length) throw new KovError(empty);
  return content;
}

/** Gives the parameters that the screen "PaymentDetail" opens with. */
export async function requestPrePayment({ paymentType, barCodeParams }: EnteredCode) {
  if (!paymentType) throw new KovError(UNKNOWN_KIND);
  const isConvenio = paymentType === 'CONVENIO';
  const paymentData = await (isConvenio
    ? requestPreAgreementPayment(barCodeParams)
    : requestPreTitlePayment(withFullFifthField(barCodeParams)));
  contentOf(paymentData); // an answer without a bill opens nothing
  return { paymentData, isConvenio };
}
