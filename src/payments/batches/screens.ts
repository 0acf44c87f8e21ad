import { screens } from '@/core/bundles';

export const batchControlScreens = screens({
  BatchControlHome: () => import('./BatchControlHome'),
  BatchControlDetails: () => import('./BatchControlDetails'),
  BatchControlRelease: () => import('./BatchControlRelease'),
  BatchControlParameters: () => import('./BatchControlParameters'),
  BatchControlOnboarding: () => import('./BatchControlOnboarding'),
});
