import { screens } from '@/core/bundles';

export const reissueScreens = screens({
  ReissueCard: () => import('./ReissueCard'),
  ReissueDigitalCard: () => import('./ReissueDigitalCard'),
  ConfirmReissueCard: () => import('./ConfirmReissueCard'),
});
