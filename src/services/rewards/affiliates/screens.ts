/*
 * Declares the affiliates screens and the conditions they share, importing each one when its
 * function is called.
 */
import { screensFor } from '@/core/bundles';

export const affiliatesScreens = screensFor(['person', 'account in reais', 'adult'], {
  AffiliatesCashbackScreen: () => import('./AffiliatesCashbackScreen'),
  AffiliatesCampaignDetailsScreen: () => import('./AffiliatesCampaignDetailsScreen'),
  AffiliatesAllStoresScreen: () => import('./AffiliatesAllStoresScreen'),
});
