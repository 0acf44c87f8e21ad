/*
 * Ties the schedule scene's name to an import on demand.
 */
import { screensFor } from '@/core/bundles';

export const dueScreens = screensFor(['person', 'account in reais', 'adult'], { ScheduleScene: () => import('./ScheduleScene') });
