/*
 * Registers the two funding screens, each loaded through its own import.
 */
import { screensFor } from '@/core/bundles';

export const fundingScreens = screensFor(['person', 'account in reais', 'adult'], {
  FundingScene: () => import('./FundingScene'),
  ProductivityScene: () => import('./ProductivityScene'),
});
