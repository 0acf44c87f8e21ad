import { screens } from '@/core/bundles';

export const budgetScreens = screens({
  EstimateScene: () => import('./EstimateScene'),
  EstimatePecuarioScene: () => import('./EstimatePecuarioScene'),
});
