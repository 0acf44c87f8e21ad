/*
 * Declares the two steps for receiving an order and their shared draft, whose optional fields are
 * those that openDossier returns.
 */
import { defineFlow } from '@/journeys/flow/flow';
import type { PaymentOrder, ReceivedNature } from './operations';

export interface ReceiveDraft {
  ordem: PaymentOrder;
  natureza?: ReceivedNature;
  numeroIdentificadorDossieCambio?: number;
  codigoEtapaDossieCambio?: number;
}

export const receiveFlow = defineFlow<ReceiveDraft>({
  steps: [{ name: 'ReceberRemessaScreen' }, { name: 'ConfirmarReceber' }],
});
