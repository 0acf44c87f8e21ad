import type { Order } from '@/journeys/order/order';
import { getPaymentDetails, isPaid, type PaymentState, refusalOf } from '../../shared/payment-state';
import type { Started } from '../operations';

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
    return refusalOf(payment) ?? (isPaid(payment) ? payment : undefined);
  },
});
