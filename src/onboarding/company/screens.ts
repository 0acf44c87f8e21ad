import { screensFor } from '@/core/bundles';

export const companyOpeningScreens = screensFor('everybody', {
  WelcomePJ: () => import('./entry/WelcomePJ'),
  OnboardingPJ: () => import('./entry/CompanyEntryScreen'),
  OnboardingPJPiloto: () => import('./entry/CompanyEntryScreen'),
  SouMei: () => import('./entry/SouMei'),
  Tracking: () => import('./tracking/Tracking'),
  BenefitPackagesScreen: () => import('./package/BenefitPackagesScreen'),
  TerminalPasswordScreen: () => import('./account/TerminalPasswordScreen'),
  CompanyKeyScreen: () => import('./account/CompanyKeyScreen'),
  CompanyConfirmationScreen: () => import('./account/CompanyConfirmationScreen'),
});
