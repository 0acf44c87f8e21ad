import { screens } from '@/core/bundles';

export const checkScreens = screens({
  CustodyChecks: () => import('./CustodyChecks'),
  CheckImages: () => import('./CheckImages'),
});
