/*
 * Ties three route names to dynamic imports, under the conditions “in Brazil” and “adult”.
 */
import { screensFor } from '@/core/bundles';

export const requestScreens = screensFor(['in Brazil', 'adult'], {
  InsuranceHistoryScreen: () => import('./InsuranceHistoryScreen'),
  RequestTrackingScreen: () => import('./RequestTrackingScreen'),
  AssistanceRescheduleScreen: () => import('./RescheduleScreen'),
});
