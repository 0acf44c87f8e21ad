import { KovError } from '@/core/errors';
import { useConsortium } from '../../queries';
import { listPayments } from '../operations';
import type { Payment } from '../records';

export type PaymentKey = Pick<Payment, 'numeroSolicitacao'>;

const loadPayments = async () => (await listPayments()).listaSolicitacao ?? [];

export const usePayments = () => useConsortium(['payments'], loadPayments);

export const usePayment = ({ numeroSolicitacao }: PaymentKey) =>
  useConsortium(['payment', numeroSolicitacao], async () => {
    const found = (await loadPayments()).find((payment) => payment.numeroSolicitacao === numeroSolicitacao);
    if (!found) throw new KovError('Este pagamento não está mais na sua lista.');
    return found;
  });
