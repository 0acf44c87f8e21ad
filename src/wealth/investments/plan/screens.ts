import { screens } from '@/core/bundles';

export const planScreens = screens({
  GoalScenarioScene: () => import('./GoalScenarioScene'),
  AssetDescriptionScene: () => import('./AssetDescriptionScene'),
  ReceiptScene: () => import('./ReceiptScene'),
});
