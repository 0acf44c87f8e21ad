import { screens } from '@/core/bundles';
import type { FlowProps } from '@/journeys/flow/flow';
import { useSaleEntry } from '../kit/useSaleEntry';

const CREDIT_MODULE = 'CreditProtection';

/** The module starts on its first screen. */
export const creditModules = {
  [CREDIT_MODULE]: screens({
    CreditOperationsScreen: () => import('./CreditOperationsScreen'),
    CreditBeneficiaryScreen: () => import('../quote/questions/QuestionsStep'),
    CreditConfirmationScreen: () => import('../quote/hiring/ConfirmationStep'),
    ProposalKovDocumentPreviewScreen: () => import('@/journeys/documents/DocumentPreviewScreen'),
    CreditHiredScreen: () => import('./CreditHiredScreen'),
    CreditContractScreen: () => import('./CreditContractScreen'),
    CreditChannelsScreen: () => import('./CreditChannelsScreen'),
  }),
};

const CreditProtectionQuote = (props: FlowProps) => useSaleEntry(CREDIT_MODULE, props);
export const creditEntry = { CreditProtectionQuote: { screen: CreditProtectionQuote } };
