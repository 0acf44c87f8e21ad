/*
 * Maps the screen names of the life insurance module to functions that import them on demand, and
 * defines the entry that opens the module. Several names share one screen, since the steps in
 * lifeSale supply the questions that differ.
 */
import { screensFor } from '@/core/bundles';
import { moduleEntry } from '@/journeys/flow/useModuleEntry';

const questions = () => import('../quote/questions/QuestionsStep');
const contactList = () => import('../quote/contacts/ContactListScreen');

/**
 * Used both as the key of the module and in its entry, so the two can't drift apart.
 */
const LIFE_MODULE = 'LifeInsurance';

/** A module opens with its first screen. */
export const lifeModules = {
  [LIFE_MODULE]: screensFor(['person', 'in Brazil', 'adult'], {
    // Names used as steps must match those in lifeSale exactly.
    LifePlansScreen: () => import('./plans/LifePlansScreen'),
    LifeCoveragesScreen: () => import('./plans/LifeCoveragesScreen'),
    LifeCalculatorScreen: questions,
    CalculatorResultScreen: () => import('./plans/CalculatorResultScreen'),
    HealthDiseaseListScreen: questions,
    HealthDiseaseDetailScreen: questions,
    HealthQuestionsScreen: questions,
    HealthDeclarationClosingScreen: () => import('./questions/HealthDeclarationClosingScreen'),
    ProfessionScreen: questions,
    LifeBeneficiariesScreen: () => import('../quote/beneficiaries/BeneficiariesStep'),
    LifeBeneficiaryChartScreen: () => import('../quote/beneficiaries/SharesStep'),
    // Not a step of the sale, and neither are the contact lists and the proposal.
    BeneficiaryScreen: () => import('../quote/beneficiaries/BeneficiaryScreen'),
    LifeContactsScreen: () => import('../quote/contacts/ContactsStep'),
    PhoneListScreen: contactList,
    EmailListScreen: contactList,
    AddressListScreen: contactList,
    LifePaymentScreen: () => import('../quote/payment/PaymentStep'),
    LifeDebitDayScreen: () => import('./LifeDebitDayScreen'),
    LifeConfirmationScreen: () => import('../quote/hiring/ConfirmationStep'),
    LifeProposalScreen: () => import('./LifeProposalScreen'),
  }),
};

/**
 * LifeInsuranceQuote is the name that the sandbox menu opens.
 */
export const lifeEntry = { LifeInsuranceQuote: moduleEntry(LIFE_MODULE, lifeModules[LIFE_MODULE].LifePlansScreen) };
