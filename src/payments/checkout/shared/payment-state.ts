import { KovError } from '@/core/errors';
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

export type ReceiptLines = { textoComprovante: string }[];

/** The answer to a confirmation. */
export interface PaymentState {
  numeroPagamento: number;
  codigoEstadoPagamento: string;
  /** "DD/MM/YYYY" */
  dataPagamento?: string;
  /** Only payments by loan already contain their receipt. */
  result?: { listaTextoComprovante: ReceiptLines; base64ComprovantePDF: string; base64ComprovantePNG: string };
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

export const getPaymentDetails = gateway('cck').post<{ numeroPagamento: number | string }, PaymentDetails>(
  'v1/pagamento/consultarEstadoPagamento',
  { empty: 'O pagamento recebido é inválido.' },
);

export const isPaid = ({ codigoEstadoPagamento: state }: PaymentState) =>
  state === PAYMENT_STATE.CONFIRMADO || state === PAYMENT_STATE.AGENDADO;

export const hasFailed = ({ codigoEstadoPagamento: state }: PaymentState) =>
  state === PAYMENT_STATE.CANCELADO || state === PAYMENT_STATE.REJEITADO;

/** Why the payment has failed, if it has. */
export function refusalOf(payment: PaymentState & Partial<PaymentDetails>): KovError | undefined {
  const { subtituloEstadoPagamento: subtitle = 'O pagamento não foi aceito', textoEstadoPagamento: text = '' } = payment;
  return hasFailed(payment) ? new KovError(`${subtitle}\n${text}`.trim(), { nothingDone: true }) : undefined;
}

/** How often screens ask for a payment that is made in another application, in milliseconds. */
export const PAID_ELSEWHERE_PERIOD = 3000;
