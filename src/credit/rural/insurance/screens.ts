import { screens } from '@/core/bundles';

export const insuranceScreens = screens({
  InsuranceInitScene: () => import('./InsuranceInitScene'),
  InsuranceAgriculturalScene: () => import('./InsuranceAgriculturalScene'),
  InsuranceLifeScene: () => import('./InsuranceLifeScene'),
  InsuranceFinishScene: () => import('./InsuranceFinishScene'),
});
