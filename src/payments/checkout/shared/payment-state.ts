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

/** A payment as its payer sees it. */
export interface PaymentDetails {
  numeroPagamento: number;
  codigoTipoPagamento: PaymentType;
  codigoEstadoPagamento: string;
  tituloEstadoPagamento: string;
  subtituloEstadoPagamento: string;
  textoEstadoPagamento: string;
  /** In reais. */
  valorPagamento: number;
  /** "DD/MM/YYYY" */
  dataPagamento: string;
  nomeRecebedor: string;
  /** The end-to-end identifier of a Pix. */
  identificadorBacen?: string;
  /** Consumer credit brings its receipt along. */
  result?: { listaTextoComprovante: string[]; base64ComprovantePDF: string; base64ComprovantePNG: string };
}

export const getPaymentDetails = gateway('cck').post<{ numeroPagamento: number | string }, PaymentDetails>(
  'v1/pagamento/consultarEstadoPagamento',
  { empty: 'O pagamento recebido é inválido.' },
);

export const isPaid = ({ codigoEstadoPagamento: state }: PaymentDetails) =>
  state === PAYMENT_STATE.CONFIRMADO || state === PAYMENT_STATE.AGENDADO;

export const hasFailed = ({ codigoEstadoPagamento: state }: PaymentDetails) =>
  state === PAYMENT_STATE.CANCELADO || state === PAYMENT_STATE.REJEITADO;
