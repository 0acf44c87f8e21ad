import { defineFlow } from '@/journeys/flow/flow';
import type { Step } from '@/journeys/flow/steps';
import type { FgtsDraft } from './draft';

/** The steps after the customer has chosen a loan. */
export const steps: Step<FgtsDraft>[] = [
  { name: 'FgtsMaritalStatusStep' },
  { name: 'FgtsAccountValues' },
  { name: 'FgtsWithdrawalSummary' },
  { name: 'RequestConfirmation' },
];

export const fgtsFlow = defineFlow<FgtsDraft>({ steps });
