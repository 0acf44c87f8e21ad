import { pgr } from '../shared/gateway';

/** Identifies the payment to cancel. */
export interface Cancellation {
  valor: number;
  /** "DDMMYYYY" */
  dataPagamento: string;
  identificadorBacen: string;
}

/** Cancels a single payment. */
export const cancelPixPayment = pgr.post<Cancellation>('v1/bacen/cancelaPagamentoPix', { mayBeEmpty: true });

/** Cancels the whole series of a payment, or a payment in analysis. */
export const cancelSecuritySchedule = pgr.post<Cancellation>('v1/bacen/cancelaAgendamentoSegurancaPIX', { mayBeEmpty: true });
