import { screens } from '@/core/bundles';

export const sharedScreens = screens({
  ArchivedListScreen: () => import('./ArchivedListScreen'),
  ServiceRatingScreen: () => import('./rating/ServiceRatingScreen'),
});
