import { screens } from '@/core/bundles';

export const customCardScreens = screens({
  CustomCard: () => import('./CustomCard'),
  CustomCardConfirmation: () => import('./CustomCardConfirmation'),
});
