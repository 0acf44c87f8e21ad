/*
 * Maps the batch screen names to dynamic imports for 'company', so a screen's module is loaded
 * only when its function is called.
 */
import { screensFor } from '@/core/bundles';

export const batchControlScreens = screensFor(['company'], {
  BatchControlHome: () => import('./BatchControlHome'),
  BatchControlDetails: () => import('./BatchControlDetails'),
  BatchControlRelease: () => import('./BatchControlRelease'),
  BatchControlParameters: () => import('./BatchControlParameters'),
  BatchControlOnboarding: () => import('./BatchControlOnboarding'),
});
