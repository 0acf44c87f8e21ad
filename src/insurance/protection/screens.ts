import { screens } from '@/core/bundles';
import type { FlowProps } from '@/journeys/flow/flow';
import { useSaleEntry } from '../kit/useSaleEntry';

const questions = () => import('../quote/questions/QuestionsStep');

const PROTECTION_MODULE = 'ProtectionInsurance';

/** The module starts on its first screen. */
export const protectionModules = {
  [PROTECTION_MODULE]: screens({
    ProtectionPlansScreen: () => import('./ProtectionPlansScreen'),
    ProtectionQuestionsScreen: questions,
    ProtectionPropertyScreen: questions,
    ProtectionPaymentScreen: () => import('../quote/payment/PaymentStep'),
    ProtectionConfirmationScreen: () => import('../quote/hiring/ConfirmationStep'),
    ProtectionHiredScreen: () => import('./ProtectionHiredScreen'),
    ProtectionChannelsScreen: () => import('./ProtectionChannelsScreen'),
  }),
};

const ProtectionInsuranceQuote = (props: FlowProps) => useSaleEntry(PROTECTION_MODULE, props);
export const protectionEntry = { ProtectionInsuranceQuote: { screen: ProtectionInsuranceQuote } };
