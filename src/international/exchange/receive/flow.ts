import { defineFlow } from '@/journeys/flow/flow';
import type { PaymentOrder, PurchaseTerms, ReceivedNature } from './operations';

export interface ReceiveDraft {
  ordem: PaymentOrder;
  natureza?: ReceivedNature;
  numeroIdentificadorDossieCambio?: number;
  codigoEtapaDossieCambio?: number;
  /** Calculated from today's rate and tax. The bank's own figures replace them if it sends any. */
  expected?: PurchaseTerms;
}

export const receiveFlow = defineFlow<ReceiveDraft>({
  steps: [{ name: 'ReceberRemessaScreen' }, { name: 'ConfirmarReceber' }],
});
