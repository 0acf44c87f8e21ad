import { defineFlow } from '@/journeys/flow/flow';
import type { PaymentOrder, ReceivedNature } from './operations';

export interface ReceiveDraft {
  ordem: PaymentOrder;
  natureza?: ReceivedNature;
  /** In reais for one unit of the order's currency, the tax taken off. */
  valorEfetivoTotal?: number;
  numeroIdentificadorDossieCambio?: number;
  codigoEtapaDossieCambio?: number;
}

export const receiveFlow = defineFlow<ReceiveDraft>({
  steps: [{ name: 'ReceberRemessaScreen' }, { name: 'ConfirmarReceber' }],
});
