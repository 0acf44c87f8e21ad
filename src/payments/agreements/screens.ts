/*
 * Maps screen names to loaders for `screensFor`; each loader wraps a dynamic import in an arrow
 * function, so a screen's module is requested only when its loader runs.
 */
import { screensFor } from '@/core/bundles';

export const agreementScreens = screensFor(['company'], {
  ContractCentral: () => import('./central/ContractCentral'),
  ContractServiceSelection: () => import('./selection/ContractServiceSelection'),
  ContractPaymentProductSetup: () => import('./setup/ContractPaymentProductSetup'),
  ContractBillingSetup: () => import('./setup/ContractBillingSetup'),
  ContractTermsSignature: () => import('./signature/ContractTermsSignature'),
  ContractResult: () => import('./signature/ContractResult'),
});
