import { defineFlow } from '@/journeys/flow/flow';
import type { FgtsDraft } from './draft';

/** They follow the choice of the loan. */
export const steps = [
  { name: 'FgtsMaritalStatusStep' },
  { name: 'FgtsAccountValues' },
  { name: 'FgtsWithdrawalSummary' },
  { name: 'RequestConfirmation' },
];

export const fgtsFlow = defineFlow<FgtsDraft>({ steps });
