import { policySystem } from '../../kit/systems';
import { changePolicy } from '../operations';

/** The names of code and day differ between the list and a change. */
interface EndorsementPaymentMethod {
  id: string;
  paymentCode: number;
  /** Cards may have a day too, which means nothing to the customer. */
  debitDay?: number;
  titulo: string;
  descricao: string;
  atual: boolean;
}

export const listEndorsementPaymentMethods = policySystem.get<
  { proposalId: number },
  EndorsementPaymentMethod[],
  { formas?: EndorsementPaymentMethod[] }
>('v1/endossos/{proposalId}/meios-de-pagamento', {
  read: ({ formas = [] }) => formas,
});
export const updateEndorsementPaymentMethod = changePolicy<{
  proposalId: number;
  id: string;
  codigoFormaPagamento: number;
  diaDebito?: number;
}>('v1/endossos/{proposalId}/meios-de-pagamento');
