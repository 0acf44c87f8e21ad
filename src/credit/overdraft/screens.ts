import { screens } from '@/core/bundles';

export const overdraftScreens = screens({
  OverdraftLimit: () => import('./OverdraftLimit'),
  OverdraftLimitChanged: () => import('./OverdraftLimitChanged'),
  OverdraftLimitQuarentine: () => import('./OverdraftLimitQuarentine'),
});
