import { screens } from '@/core/bundles';

export const upgradeScreens = screens({
  CardUpgrade: () => import('./CardUpgrade'),
  ConfirmAddress: () => import('./ConfirmAddress'),
});
