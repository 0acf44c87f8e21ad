/*
 * Registers the two budget screens, each loaded by a dynamic import.
 */
import { screensFor } from '@/core/bundles';

export const budgetScreens = screensFor(['person', 'account in reais', 'adult'], {
  EstimateScene: () => import('./EstimateScene'),
  EstimatePecuarioScene: () => import('./EstimatePecuarioScene'),
});
