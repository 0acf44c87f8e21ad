import { screensFor } from '@/core/bundles';

export const sharedScreens = screensFor('everybody', {
  ArchivedListScreen: () => import('./ArchivedListScreen'),
  ServiceRatingScreen: () => import('./rating/ServiceRatingScreen'),
});
