import { policySystem } from '../../kit/systems';
import { changePolicy } from '../operations';

interface EndorsementPaymentMethod {
  id: string;
  codigoFormaPagamento: number;
  diaDebito?: number;
}

export const listEndorsementPaymentMethods = policySystem.get<
  { proposalId: number },
  { meiosPagamento?: (EndorsementPaymentMethod & { titulo: string; descricao: string; atual?: boolean })[] }
>('v1/endossos/{proposalId}/meios-de-pagamento');
export const updateEndorsementPaymentMethod = changePolicy<EndorsementPaymentMethod & { proposalId: number }>(
  'v1/endossos/{proposalId}/meios-de-pagamento',
);
