import { screens } from '@/core/bundles';

export const developerScreens = screens({
  LocalBundleConfig: () => import('./LocalBundleConfig'),
  BundleVersions: () => import('./BundleVersions'),
});
