import { gateway } from '@/core/request';
import type { PaymentType } from './codes';

/** Values of `codigoEstadoPagamento`. There are others, which all mean that the payment is in progress. */
export const PAYMENT_STATE = {
  /** The payment has a number but hasn't been confirmed. */
  INICIADO: 'INICIADO',
  CONFIRMADO: 'CONFIRMADO',
  AGENDADO: 'AGENDADO',
  CANCELADO: 'CANCELADO',
  REJEITADO: 'REJEITADO',
} as const;

/** The bank sends the lines of some receipts as texts, and those of others as records. */
export type ReceiptLines = (string | { textoComprovante?: string })[];

/** The answer to a confirmation. */
export interface PaymentState {
  numeroPagamento: number;
  codigoEstadoPagamento: string;
  /** "DD/MM/YYYY" */
  dataPagamento?: string;
  /** Only payments by loan already contain their receipt. */
  result?: { listaTextoComprovante?: ReceiptLines; base64ComprovantePDF: string; base64ComprovantePNG: string };
}

export interface Payment extends PaymentState {
  codigoTipoPagamento: PaymentType;
  /** In reais. */
  valorPagamento?: number;
  nomeRecebedor?: string;
  /** Only for Pix. */
  identificadorBacen?: string;
}

/** The answer to a look-up of a payment. */
export interface PaymentDetails extends Payment {
  tituloEstadoPagamento: string;
  subtituloEstadoPagamento: string;
  textoEstadoPagamento: string;
}

const isState = (value: unknown) => typeof value === 'string' && value in PAYMENT_STATE;

/**
 * For `read`. The state is recognised by its value, because the bank may call it something else. A loan that comes with its receipt
 * has been paid out.
 */
export function withState<A extends Partial<PaymentState>>(answer: A): A {
  const state = Object.values(answer).find(isState) ?? (answer.result?.listaTextoComprovante && PAYMENT_STATE.CONFIRMADO);
  return state && !answer.codigoEstadoPagamento ? Object.assign(answer, { codigoEstadoPagamento: state }) : answer;
}

export const getPaymentDetails = gateway('cck').post<{ numeroPagamento: number | string }, PaymentDetails, PaymentDetails>(
  'v1/pagamento/consultarEstadoPagamento',
  { empty: 'O pagamento recebido é inválido.', read: withState },
);

export const isPaid = ({ codigoEstadoPagamento: state }: PaymentState) =>
  state === PAYMENT_STATE.CONFIRMADO || state === PAYMENT_STATE.AGENDADO;

export const hasFailed = ({ codigoEstadoPagamento: state }: PaymentState) =>
  state === PAYMENT_STATE.CANCELADO || state === PAYMENT_STATE.REJEITADO;

/** How often screens ask for a payment that is made in another application, in milliseconds. */
export const PAID_ELSEWHERE_PERIOD = 3000;
