/*
 * Sets the order of the working capital steps and the draft they share. Some steps depend on that
 * draft: debit types need at least one offered condition, and the authorisation needs a
 * termString.
 */
import { defineFlow } from '@/journeys/flow/flow';
import type { Draft } from './draft';

export const workingCapitalFlow = defineFlow<Draft>({
  steps: [
    { name: 'CdcRootGiro', alias: 'CdcRootVoltra' },
    { name: 'InstallmentsGiro' },
    { name: 'GuaranteesGiro' },
    { name: 'DebitTypesGiro', applies: ({ specialConditions }) => specialConditions.length > 0 },
    { name: 'SimulationGiro' },
    // Only opened after the bank's decision.
    { name: 'ReOfferSimulationGiro', applies: () => false },
    { name: 'InitialContractingGiro', applies: ({ termString }) => termString !== undefined },
    { name: 'DocumentsContractingGiro' },
    { name: 'ContractingResumeGiro' },
  ],
});
