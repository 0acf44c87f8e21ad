import type { Navigation } from '@/core/navigation';
import { defineFlow } from '@/journeys/flow/flow';
import type { Detail } from '@/journeys/pages/Details';
import type { Debits } from '../authorisation/debits';
import type { Figures } from '../shared/figures';

/**
 * A purchase that is paid at once with a loan. The selling area places the order, and the credit area asks everything that is
 * needed before.
 */
export interface FinancedPurchase {
  codigoLinhaCredito: number;
  payee?: string;
  /** Describes the purchase in the summary. */
  facts: Detail[];
  /** The figures for the chosen number of instalments. */
  figures: Figures;
  /** Whether the customer may skip an instalment later. */
  pulaParcelaProps?: { indicadorPulaParcela?: string };
  /** The borrower's data in the credit system. */
  dataClient?: { nomeCliente?: string; textoContaDebito?: string };
  /** Places the order. After a successful payment it also has to remove these screens. */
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
