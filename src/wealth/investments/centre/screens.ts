import { screens } from '@/core/bundles';

export const centreScreens = screens({
  InvestmentsTabsScreen: () => import('./InvestmentsTabsScreen'),
  InvestmentsFaq: () => import('./InvestmentsFaq'),
  KovCashIndexScene: () => import('./KovCashIndexScene'),
  KovCashOnboarding: () => import('./KovCashOnboarding'),
});
