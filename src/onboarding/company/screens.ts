import { screens } from '@/core/bundles';

export const companyOpeningScreens = screens({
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
