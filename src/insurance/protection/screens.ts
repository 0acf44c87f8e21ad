/*
 * Registers the protection insurance screens, each loaded on demand through a dynamic import, and
 * builds the entry that opens the module at its plans screen. Payment and confirmation reuse the
 * shared quote steps, while the plans, hired and channels screens are the module's own.
 */
import { screensFor } from '@/core/bundles';
import { moduleEntry } from '@/journeys/flow/useModuleEntry';

/**
 * Two route names below share this import, so both show the same questions component.
 */
const questions = () => import('../quote/questions/QuestionsStep');

const PROTECTION_MODULE = 'ProtectionInsurance';

/** A module opens with its first screen. */
export const protectionModules = {
  [PROTECTION_MODULE]: screensFor(['person', 'account in reais', 'more than savings', 'adult'], {
    ProtectionPlansScreen: () => import('./ProtectionPlansScreen'),
    ProtectionQuestionsScreen: questions,
    ProtectionPropertyScreen: questions,
    ProtectionPaymentScreen: () => import('../quote/payment/PaymentStep'),
    ProtectionConfirmationScreen: () => import('../quote/hiring/ConfirmationStep'),
    ProtectionHiredScreen: () => import('./ProtectionHiredScreen'),
    ProtectionChannelsScreen: () => import('./ProtectionChannelsScreen'),
  }),
};

export const protectionEntry = {
  ProtectionInsuranceQuote: moduleEntry(PROTECTION_MODULE, protectionModules[PROTECTION_MODULE].ProtectionPlansScreen),
};
