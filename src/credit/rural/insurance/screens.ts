/*
 * Hands `screensFor` the insurance scenes as import functions, so a scene's code loads only when
 * its function is called.
 */
import { screensFor } from '@/core/bundles';

export const insuranceScreens = screensFor(['person', 'account in reais', 'adult'], {
  InsuranceInitScene: () => import('./InsuranceInitScene'),
  InsuranceAgriculturalScene: () => import('./InsuranceAgriculturalScene'),
  InsuranceLifeScene: () => import('./InsuranceLifeScene'),
  InsuranceFinishScene: () => import('./InsuranceFinishScene'),
});
