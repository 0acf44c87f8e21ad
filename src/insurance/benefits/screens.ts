/*
 * Registers the benefits screen and imports it on demand.
 */
import { screensFor } from '@/core/bundles';

export const benefitScreens = screensFor(['person', 'account in reais', 'adult'], {
  InsuranceBenefitsScreen: () => import('./InsuranceBenefitsScreen'),
});
