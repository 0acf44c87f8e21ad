import { gateway } from '@/core/request';
import type { PaymentType } from './codes';

/** `codigoEstadoPagamento`. The bank knows further ones, which all mean that it is working on the payment. */
export const PAYMENT_STATE = {
  /** It has its number, and nobody has confirmed it yet. */
  INICIADO: 'INICIADO',
  CONFIRMADO: 'CONFIRMADO',
  AGENDADO: 'AGENDADO',
  CANCELADO: 'CANCELADO',
  REJEITADO: 'REJEITADO',
} as const;

/** What the bank answers to a confirmation. All else of the payment is known by then. */
export interface PaymentState {
  numeroPagamento: number;
  codigoEstadoPagamento: string;
  /** "DD/MM/YYYY" */
  dataPagamento?: string;
  /** Consumer credit brings its receipt along. */
  result?: { listaTextoComprovante: string[]; base64ComprovantePDF: string; base64ComprovantePNG: string };
}

export interface Payment extends PaymentState {
  codigoTipoPagamento: PaymentType;
  /** In reais. */
  valorPagamento?: number;
  nomeRecebedor?: string;
  /** The end-to-end identifier of a Pix. */
  identificadorBacen?: string;
}

/** A payment that the bank is asked about. */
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
