/*
 * Loads the customer's payments, as a list or one by number. A single payment is also looked up in
 * the full list, so both ways use the same request.
 */
import { KovError } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { listPayments } from '../operations';
import type { Payment } from '../records';

export type PaymentKey = Pick<Payment, 'numeroSolicitacao'>;

/**
 * An answer without a list counts as no payments.
 */
export const loadPayments = async () => (await listPayments()).listaSolicitacao ?? [];

export const usePayments = () => useAnswer(loadPayments);

export async function findPayment(number: number) {
  const found = (await loadPayments()).find(({ numeroSolicitacao }) => numeroSolicitacao === number);
  // Thrown rather than returning undefined, so callers can rely on a payment.
  if (!found) throw new KovError('Este pagamento não está mais na sua lista.', { nothingDone: true });
  return found;
}
export const usePayment = ({ numeroSolicitacao }: PaymentKey) => useAnswer(findPayment, numeroSolicitacao);
