/*
 * Maps both toll tag screens to code loaded on demand.
 */
import { screensFor } from '@/core/bundles';

export const tollTagScreens = screensFor(['in Brazil'], {
  TollTag: () => import('./TollTag'),
  TagKovPrepaidDiscountFeedback: () => import('./TollTagFeedback'),
});
