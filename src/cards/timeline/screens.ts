/*
 * Names the CardActivity screen and loads its code on demand.
 */
import { screensFor } from '@/core/bundles';

export const timelineScreens = screensFor(['in Brazil'], { CardActivity: () => import('./CardActivity') });
