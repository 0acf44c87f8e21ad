import { joinScreens, screensFor } from '@/core/bundles';

/** Each bundle opens on its first screen, so this one comes first. */
export const centreScreens = joinScreens(
  screensFor(['account in reais', 'adult'], {
    InvestmentsTabsScreen: () => import('./InvestmentsTabsScreen'),
  }),
  screensFor(['account in reais'], {
    InvestmentsFaq: () => import('@/journeys/help/FrequentQuestions'),
    KovCashOnboarding: () => import('./KovCashOnboarding'),
  }),
  screensFor(['account in reais', 'youth'], {
    KovCashIndexScene: () => import('./KovCashIndexScene'),
  }),
);
