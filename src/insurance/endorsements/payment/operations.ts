import { listIn, withText } from '@/core/request';
import { policySystem } from '../../kit/systems';
import { changePolicy } from '../operations';

interface EndorsementPaymentMethod {
  id: string;
  codigoFormaPagamento: number;
  diaDebito?: number;
}

export const listEndorsementPaymentMethods = policySystem.get<
  { proposalId: number },
  (EndorsementPaymentMethod & { titulo: string; descricao?: string; atual?: boolean })[],
  Record<string, EndorsementPaymentMethod[]>
>('v1/endossos/{proposalId}/meios-de-pagamento', { read: (answer) => listIn(answer).map(withText('titulo')) });
export const updateEndorsementPaymentMethod = changePolicy<EndorsementPaymentMethod & { proposalId: number }>(
  'v1/endossos/{proposalId}/meios-de-pagamento',
);
