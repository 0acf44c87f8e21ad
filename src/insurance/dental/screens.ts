/*
 * Lists the screens of the dental sale once, each behind a dynamic import so that its code loads
 * on demand. `screensFor` receives them with three conditions, and the one result is exported
 * under two module names, so a screen added here reaches both. The entry opens the sale at the
 * plans screen.
 */
import { screensFor } from '@/core/bundles';
import { moduleEntry } from '@/journeys/flow/useModuleEntry';

const saleScreens = screensFor(['person', 'in Brazil', 'adult'], {
  DentalPlansScreen: () => import('./plans/DentalPlansScreen'),
  DentalSinglePlanScreen: () => import('./plans/DentalSinglePlanScreen'),
  DentalBeneficiariesScreen: () => import('./people/DentalBeneficiariesScreen'),
  BeneficiaryFormScreen: () => import('./people/BeneficiaryFormScreen'),
  AddressListScreen: () => import('./AddressListScreen'),
  DentalContactListScreen: () => import('../quote/contacts/ContactListScreen'),
  DentalPaymentScreen: () => import('./payment/DentalPaymentScreen'),
  DentalConfirmationScreen: () => import('../quote/hiring/ConfirmationStep'),
  DentalProposalScreen: () => import('./proposal/DentalProposalScreen'),
});

const DENTAL_MODULE = 'DentalPlan';

/** The sale is part of two bundles. The name of the module differs, so that each bundle uses its own screens. */
export const dentalModules = { [DENTAL_MODULE]: saleScreens };
export const insuranceDentalModules = { DentalInsurance: saleScreens };

/**
 * Must use the same constant as `dentalModules`, because the entry finds its screens through the
 * module's name.
 */
export const dentalEntry = { DentalPlanQuote: moduleEntry(DENTAL_MODULE, saleScreens.DentalPlansScreen) };
