import { screens } from '@/core/bundles';

/** For the base bundle, and so for every other one that sells something on credit. */
export const consumerCreditScreens = screens({
  CDCModuleDebitAuthorization: () => import('./CDCModuleDebitAuthorization'),
  CDCModuleGeneralClauses: () => import('./CDCModuleGeneralClauses'),
  CDCModuleConfirmation: () => import('./CDCModuleConfirmation'),
  CDCModuleAboutPage: () => import('./CDCModuleAboutPage'),
  CDCModuleMoreDetails: () => import('./CDCModuleMoreDetails'),
});
