/*
 * Maps three screen names to dynamic imports, so a module loads only when needed.
 */
import { screensFor } from '@/core/bundles';

export const planScreens = screensFor(['account in reais'], {
  GoalScenarioScene: () => import('./GoalScenarioScene'),
  AssetDescriptionScene: () => import('./AssetDescriptionScene'),
  ReceiptScene: () => import('./ReceiptScene'),
});
