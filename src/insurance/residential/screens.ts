/*
 * Maps the screen names of buying and of renewing a home policy to the code that draws them, and
 * gives each of the two modules an entry with its first screen. Both modules reuse the general
 * quote steps under their own screen names, and only the address, plan, use and summary screens
 * are specific.
 */
import { screensFor } from '@/core/bundles';
import { moduleEntry } from '@/journeys/flow/useModuleEntry';

/**
 * These are functions, so an import starts only when a screen's loader is called. Several names
 * can share one loader.
 */
const questions = () => import('../quote/questions/QuestionsStep');
const contactList = () => import('../quote/contacts/ContactListScreen');

const covers = () => import('../quote/covers/CoversStep');
const contacts = () => import('../quote/contacts/ContactsStep');
const payment = () => import('../quote/payment/PaymentStep');
const confirmation = () => import('../quote/hiring/ConfirmationStep');
const result = () => import('./HomeProposalScreen');

/**
 * Each name serves both as the key in `homeModules` and as the argument of `moduleEntry`, which
 * keeps the two in agreement.
 */
const HOME_MODULE = 'HomeInsurance';
const RENEWAL_MODULE = 'HomeRenewal';

export const homeModules = {
  [HOME_MODULE]: screensFor(['person', 'in Brazil', 'adult'], {
    HomeAddressScreen: () => import('./HomeAddressScreen'),
    ResidTipoImovel: questions,
    HomePlansScreen: () => import('./HomePlansScreen'),
    HomeCoversScreen: covers,
    HomeOwnersScreen: questions,
    HomeContactsScreen: contacts,
    HomePhonesScreen: contactList,
    HomeEmailsScreen: contactList,
    HomeMailingAddressScreen: contactList,
    HomePaymentScreen: payment,
    HomeConfirmationScreen: confirmation,
    HomeProposalScreen: result,
  }),
  [RENEWAL_MODULE]: screensFor(['person', 'in Brazil', 'adult'], {
    RenewalUseScreen: () => import('./renewal/RenewalUseScreen'),
    RenewalPlanScreen: () => import('./renewal/RenewalPlanScreen'),
    RenewalCoversScreen: covers,
    PaymentOptionsScreen: payment,
    RenewalContactsScreen: contacts,
    RenewalPhonesScreen: contactList,
    RenewalEmailsScreen: contactList,
    RenewalAddressesScreen: contactList,
    RenewalSummaryScreen: () => import('./renewal/RenewalSummaryScreen'),
    RenewalConfirmationScreen: confirmation,
    HomeProposalScreen: result,
  }),
};

/**
 * Buying starts at the address, renewing at the use of the home.
 */
export const homeEntries = {
  HomeInsuranceQuote: moduleEntry(HOME_MODULE, homeModules[HOME_MODULE].HomeAddressScreen),
  /** Needs the `proposalId` of the policy that ends soon. */
  HomeInsuranceRenewal: moduleEntry(RENEWAL_MODULE, homeModules[RENEWAL_MODULE].RenewalUseScreen),
};
