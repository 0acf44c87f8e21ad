/*
 * Maps three screen names to modules that load on demand, two sharing one.
 */
import { screensFor } from '@/core/bundles';

export const centreScreens = screensFor(['in Brazil'], {
  CardCentralV2: () => import('./CardCentre'),
  CardTimeline: () => import('./CardCentre'),
  ChooseCard: () => import('./ChooseCard'),
});
