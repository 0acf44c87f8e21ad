/*
 * Names the two receivables screens and the import that loads each.
 */
import { screensFor } from '@/core/bundles';

export const receivablesScreens = screensFor(['account in reais'], {
  SearchSchedule: () => import('./SearchSchedule'),
  OperationResume: () => import('./OperationResume'),
});
