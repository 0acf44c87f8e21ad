import { screensFor } from '@/core/bundles';

export const agendaScreens = screensFor(['company'], {
  SearchSchedule: () => import('./SearchSchedule'),
  OperationResume: () => import('./OperationResume'),
});
