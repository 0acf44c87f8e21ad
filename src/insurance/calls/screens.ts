import { screens } from '@/core/bundles';

export const callScreens = screens({
  CallScheduleListScreen: () => import('./CallScheduleListScreen'),
  CallScheduleFormScreen: () => import('./CallScheduleFormScreen'),
});
