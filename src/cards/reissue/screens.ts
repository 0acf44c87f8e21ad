/*
 * Makes the replacement screens available under the 'in Brazil' condition, loading their code on
 * demand.
 */
import { screensFor } from '@/core/bundles';

export const reissueScreens = screensFor(['in Brazil'], {
  ReissueCard: () => import('./ReissueCard'),
  ReissueDigitalCard: () => import('./ReissueDigitalCard'),
  ConfirmReissueCard: () => import('./ConfirmReissueCard'),
});
