/*
 * Connects the route names of the contracting flow with the modules that draw them. Each module is
 * wrapped in a function, so it is imported when that function is called and not when the map is
 * built. Many names lead to the same screen, because steps.ts picks the name by the kind of loan
 * while the screen reads the differences from the draft.
 */
import { screensFor } from '@/core/bundles';

/**
 * These loaders serve more than one route name each.
 */
const lineChoice = () => import('./amount/LineChoice');
const term = () => import('./schedule/TermStep');
const allTerms = () => import('./schedule/AllTerms');
const debit = () => import('./DebitStep');
const confirmation = () => import('./confirmation/ProposalConfirmation');
const details = () => import('./confirmation/ConfirmationDetails');
const result = () => import('./LendingSuccess');

/**
 * The names are the link to steps.ts and to the calls that open a screen, so renaming a key here
 * means renaming it there too.
 */
export const contractingScreens = screensFor(['in Brazil', 'adult'], {
  CentralCreditAccountHolderNewLoan: () => import('./amount/AmountStep'),
  // steps.ts uses this name for two steps, one before and one after the choice of line.
  CentralCreditAccountHolderNewAntecipateMoney: () => import('./amount/RefundStep'),
  CentralCreditAccountHolderBestOffer: lineChoice,
  CentralCreditAccountHolderLineChoice: lineChoice,

  // Loans for goods don't pass through this route; they choose their date within the term step.
  AccountHolderDateAndSkipQuotaSelection: () => import('./schedule/DateStep'),
  AccountHolderInstallmentSelection: term,
  DetailDeadline: term,
  AccessibilityModalitiesQuota: term,
  DeadlinesInsertCNPJ: term,
  DeadlinesWithCNPJ: term,
  DeadlinesWithoutCNPJ: term,
  CdcModalitiesDeadLines: term,
  CdcModalitiesMoreDeadLines: allTerms,
  AccountHolderAllInstallments: allTerms,
  AccessibilityModalitiesAllQuotas: allTerms,

  CentralCreditAccountHolderInsurance: () => import('./insurance/InsuranceStep'),
  CentralCreditAccountHolderAboutInsurance: () => import('./insurance/AboutInsurance'),
  CentralCreditAccountHolderDebitAuthorization: debit,
  CentralCreditAccountHolderDebitAuthorizationCloud: debit,
  CentralCreditAccountHolderGeneralClauses: () => import('./ClausesStep'),

  ProposalConfirmation: confirmation,
  ResumeProposal: confirmation,
  AccessibilityModalitiesConfirmation: confirmation,
  AccessibilityModalitiesResume: confirmation,
  StructuredCreditConfirmation: confirmation,
  HiringSummary: confirmation,
  CdcModalitiesResume: confirmation,
  INSSSummaryNonAccountHolder: confirmation,
  CentralCreditAccountHolderConfirmationDetails: details,
  MoreDetailsGeneric: details,
  AccessibilityModalitiesDetails: details,
  CentralCreditPhones: () => import('./confirmation/CreditPhones'),
  LendingSuccess: result,
  INSSResultNonAccountHolder: result,
});
