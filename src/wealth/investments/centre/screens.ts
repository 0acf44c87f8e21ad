import { screens } from '@/core/bundles';

export const centreScreens = screens({
  InvestmentsTabsScreen: () => import('./InvestmentsTabsScreen'),
  InvestmentsFaq: () => import('@/journeys/help/FrequentQuestions'),
  KovCashIndexScene: () => import('./KovCashIndexScene'),
  KovCashOnboarding: () => import('./KovCashOnboarding'),
});
