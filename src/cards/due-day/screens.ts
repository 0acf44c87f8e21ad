/*
 * Declares the due day screen, whose code is imported on demand.
 */
import { screensFor } from '@/core/bundles';

export const dueDayScreens = screensFor(['in Brazil', 'adult'], { DueDate: () => import('./DueDate') });
