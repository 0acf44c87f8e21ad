/*
 * Registers two call screens under “in Brazil” and “adult”, loading each by dynamic import.
 */
import { screensFor } from '@/core/bundles';

export const callScreens = screensFor(['in Brazil', 'adult'], {
  CallScheduleListScreen: () => import('./CallScheduleListScreen'),
  CallScheduleFormScreen: () => import('./CallScheduleFormScreen'),
});
