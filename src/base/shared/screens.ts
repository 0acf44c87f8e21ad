/*
 * Maps screen names to functions that import the screen when called.
 */
import { screensFor } from '@/core/bundles';

export const sharedScreens = screensFor(['customer'], {
  ArchivedListScreen: () => import('./ArchivedListScreen'),
  ServiceRatingScreen: () => import('./rating/ServiceRatingScreen'),
});
