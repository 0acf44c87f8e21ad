/*
 * Registers two developer screens, each imported when its loader is called.
 */
import { screensFor } from '@/core/bundles';

export const developerScreens = screensFor('everybody', {
  LocalBundleConfig: () => import('./LocalBundleConfig'),
  BundleVersions: () => import('./BundleVersions'),
});
