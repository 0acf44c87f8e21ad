import { screens } from '@/core/bundles';

export const dueScreens = screens({ ScheduleScene: () => import('./ScheduleScene') });
