/*
 * Registers the two agenda screens for accounts in reais, each loaded on demand.
 */
import { screensFor } from '@/core/bundles';

export const agendaScreens = screensFor(['account in reais'], {
  SearchSchedule: () => import('./SearchSchedule'),
  OperationResume: () => import('./OperationResume'),
});
