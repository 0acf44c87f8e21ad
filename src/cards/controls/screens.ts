/*
 * Registers the control screens, each loaded through a dynamic import when needed.
 */
import { screensFor } from '@/core/bundles';

export const controlScreens = screensFor(['in Brazil'], {
  CardInfo: () => import('./CardInfo'),
  WorldWideUse: () => import('./WorldWideUse'),
  AccountDebitAuthorizations: () => import('./AccountDebitAuthorizations'),
});
