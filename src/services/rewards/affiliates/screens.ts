import { screens } from '@/core/bundles';

export const affiliatesScreens = screens({
  AffiliatesCashbackScreen: () => import('./AffiliatesCashbackScreen'),
  AffiliatesCampaignDetailsScreen: () => import('./AffiliatesCampaignDetailsScreen'),
  AffiliatesAllStoresScreen: () => import('./AffiliatesAllStoresScreen'),
});
