import { screens } from '@/core/bundles';

export const agendaScreens = screens({
  SearchSchedule: () => import('./SearchSchedule'),
  OperationResume: () => import('./OperationResume'),
});
