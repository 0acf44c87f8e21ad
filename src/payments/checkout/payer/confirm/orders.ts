import { KovError } from '@/core/errors';
import type { Order } from '@/journeys/order/settle';
import { getPaymentDetails, hasFailed, isPaid, type PaymentDetails, type PaymentState } from '../../shared/payment-state';
import type { Started } from '../operations';

export function refusalIn(payment: PaymentState & Partial<PaymentDetails>) {
  const { subtituloEstadoPagamento: subtitle = 'O pagamento não foi aceito', textoEstadoPagamento: text = '' } = payment;
  return hasFailed(payment) ? new KovError(`${subtitle}\n${text}`.trim()) : undefined;
}

export interface PaymentOrder extends Pick<Order<PaymentState, Started>, 'prepare' | 'lookUp'> {
  send(password: string, started: Started): Promise<PaymentState>;
}

/** Starting a payment returns its number. If the answer to the confirmation is lost, the payment can be looked up with it. */
export const startedBy = (prepare: () => Promise<Started>, send: PaymentOrder['send']): PaymentOrder => ({
  prepare,
  send,
  async lookUp({ numeroPagamento }) {
    const payment = await getPaymentDetails({ numeroPagamento });
    // In any other state, it may have been started, but not confirmed.
    return isPaid(payment) || hasFailed(payment) ? payment : undefined;
  },
});
