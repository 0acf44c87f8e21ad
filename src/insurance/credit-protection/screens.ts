/*
 * Groups the screens of the credit insurance into one module and builds the entry that opens it.
 * The screens are given as dynamic imports, so a screen's code is loaded when its function is
 * called. The entry takes its function from the same map, so both load the same screen.
 */
import { screensFor } from '@/core/bundles';
import { moduleEntry } from '@/journeys/flow/useModuleEntry';

const CREDIT_MODULE = 'CreditProtection';

/** A module opens with its first screen. */
export const creditModules = {
  [CREDIT_MODULE]: screensFor(['person', 'account in reais', 'more than savings', 'adult'], {
    CreditOperationsScreen: () => import('./CreditOperationsScreen'),
    CreditBeneficiaryScreen: () => import('../quote/questions/QuestionsStep'),
    CreditConfirmationScreen: () => import('../quote/hiring/ConfirmationStep'),
    ProposalKovDocumentPreviewScreen: () => import('@/journeys/documents/DocumentPreviewScreen'),
    CreditHiredScreen: () => import('./CreditHiredScreen'),
    CreditContractScreen: () => import('./CreditContractScreen'),
    CreditChannelsScreen: () => import('./CreditChannelsScreen'),
  }),
};

export const creditEntry = {
  CreditProtectionQuote: moduleEntry(CREDIT_MODULE, creditModules[CREDIT_MODULE].CreditOperationsScreen),
};
