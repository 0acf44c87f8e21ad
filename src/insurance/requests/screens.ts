import { screens } from '@/core/bundles';

export const requestScreens = screens({
  InsuranceHistoryScreen: () => import('./InsuranceHistoryScreen'),
  RequestTrackingScreen: () => import('./RequestTrackingScreen'),
  AssistanceRescheduleScreen: () => import('./RescheduleScreen'),
});
