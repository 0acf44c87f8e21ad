/*
 * Registers the overdraft screens under one shared list of conditions, each loaded by its own
 * dynamic import.
 */
import { screensFor } from '@/core/bundles';

export const overdraftScreens = screensFor(['account in reais', 'more than savings', 'adult'], {
  OverdraftLimit: () => import('./OverdraftLimit'),
  OverdraftLimitChanged: () => import('./OverdraftLimitChanged'),
  OverdraftLimitQuarentine: () => import('./OverdraftLimitQuarentine'),
});
