/*
 * Registers the screens of the business insurance module and the entry that opens it at the
 * address step. Each screen is given as an import function, so its code is loaded on demand.
 */
import { screensFor } from '@/core/bundles';
import { moduleEntry } from '@/journeys/flow/useModuleEntry';

/**
 * Two steps share this screen, and their questions come from the step's definition in
 * `businessSale`.
 */
const questions = () => import('../quote/questions/QuestionsStep');
const contactList = () => import('../quote/contacts/ContactListScreen');

const BUSINESS_MODULE = 'BusinessInsurance';

export const businessModules = {
  [BUSINESS_MODULE]: screensFor(['company'], {
    // The keys are the names that steps and navigation use, so renaming one means changing both
    // sides.
    BusinessAddressScreen: () => import('./BusinessAddressScreen'),
    BusinessPropertyScreen: questions,
    BusinessPlansScreen: () => import('./BusinessPlansScreen'),
    BusinessCoversScreen: () => import('../quote/covers/CoversStep'),
    ErrorScreen: () => import('./ErrorScreen'),
    BusinessOwnersScreen: questions,
    BusinessPaymentScreen: () => import('../quote/payment/PaymentStep'),
    ProponentContactScreen: () => import('../quote/contacts/ContactsStep'),
    SelectPhoneScreen: contactList,
    SelectEmailScreen: contactList,
    SelectAddressScreen: contactList,
    ConfirmInformationScreen: () => import('../quote/hiring/ConfirmationStep'),
    ProposalReceivedScreen: () => import('./ProposalReceivedScreen'),
  }),
};

export const businessEntry = {
  BusinessInsuranceQuote: moduleEntry(BUSINESS_MODULE, businessModules[BUSINESS_MODULE].BusinessAddressScreen),
};
