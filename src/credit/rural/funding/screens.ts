import { screens } from '@/core/bundles';

export const fundingScreens = screens({
  FundingScene: () => import('./FundingScene'),
  ProductivityScene: () => import('./ProductivityScene'),
});
