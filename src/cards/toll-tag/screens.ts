import { screens } from '@/core/bundles';

export const tollTagScreens = screens({
  TollTag: () => import('./TollTag'),
  TagKovPrepaidDiscountFeedback: () => import('./TollTagFeedback'),
});
