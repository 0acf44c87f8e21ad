import { screensFor } from '@/core/bundles';

/** For the base bundle, and so for all bundles that sell something on credit. */
export const consumerCreditScreens = screensFor(['in Brazil', 'adult'], {
  CDCModuleDebitAuthorization: () => import('./CDCModuleDebitAuthorization'),
  CDCModuleGeneralClauses: () => import('./CDCModuleGeneralClauses'),
  CDCModuleConfirmation: () => import('./CDCModuleConfirmation'),
  CDCModuleAboutPage: () => import('./CDCModuleAboutPage'),
  CDCModuleMoreDetails: () => import('./CDCModuleMoreDetails'),
});
