import { screens } from '@/core/bundles';

export const centralScreens = screens({
  InsuranceCentral: () => import('./InsuranceCentral'),
  InsurancePolicyScreen: () => import('./InsurancePolicyScreen'),
  InsurancePaymentMethodScreen: () => import('./InsurancePaymentMethodScreen'),
});
