/*
 * Registers the insurance centre's two screens, each loaded by a dynamic import.
 */
import { screensFor } from '@/core/bundles';

export const centralScreens = screensFor(['in Brazil', 'adult'], {
  InsuranceCentral: () => import('./InsuranceCentral'),
  InsurancePolicyScreen: () => import('./InsurancePolicyScreen'),
});
