import { screens } from '@/core/bundles';

export const centreScreens = screens({
  CardCentralV2: () => import('./CardCentre'),
  CardTimeline: () => import('./CardCentre'),
  ChooseCard: () => import('./ChooseCard'),
});
