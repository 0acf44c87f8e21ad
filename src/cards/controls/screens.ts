import { screens } from '@/core/bundles';

export const controlScreens = screens({
  CardInfo: () => import('./CardInfo'),
  WorldWideUse: () => import('./WorldWideUse'),
  AccountDebitAuthorizations: () => import('./AccountDebitAuthorizations'),
});
