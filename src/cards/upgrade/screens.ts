/*
 * Loads both upgrade screens on demand; the keys match the flow's step names.
 */
import { screensFor } from '@/core/bundles';

export const upgradeScreens = screensFor(['in Brazil', 'adult'], {
  CardUpgrade: () => import('./CardUpgrade'),
  ConfirmAddress: () => import('./ConfirmAddress'),
});
