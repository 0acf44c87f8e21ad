import type { Ref } from 'react';
import type { Navigation } from '@/core/navigation';
import { defineFlow } from '@/journeys/flow/flow';
import type { SecretFieldHandle } from '@/journeys/order/SecretField';
import type { Detail } from '@/journeys/pages/Details';
import type { Debits } from '../authorisation/debits';
import type { Figures } from '../shared/figures';

/** Something that is paid at once by a loan. Whoever sells it gives the order; credit asks all that must come before. */
export interface FinancedPurchase {
  codigoLinhaCredito: number;
  payee?: string;
  /** What is being paid. */
  facts: Detail[];
  /** Of the chosen instalments. */
  figures: Figures;
  /** Whether the offer lets an instalment be skipped later. */
  pulaParcelaProps?: { indicadorPulaParcela?: string };
  /** Who borrows, as the credit system knows them. */
  dataClient?: { nomeCliente?: string; textoContaDebito?: string };
  /** Gets the confirmation's password field, for `sign`. */
  field: Ref<SecretFieldHandle>;
  /** Once it is paid, it takes these screens off the stack. */
  pay(secret: string, debits: Debits): void;
}

interface Draft extends FinancedPurchase {
  debits?: Debits;
  needsClauses?: boolean;
}

export const consumerCreditFlow = defineFlow<Draft>({
  steps: [
    { name: 'CDCModuleDebitAuthorization' },
    { name: 'CDCModuleGeneralClauses', applies: ({ needsClauses }) => needsClauses !== false },
    { name: 'CDCModuleConfirmation' },
  ],
});

export const beginConsumerCredit = (purchase: FinancedPurchase, navigation: Navigation) =>
  consumerCreditFlow.begin(purchase, navigation);
