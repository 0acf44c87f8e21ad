/*
 * Declares the digital card's screen, whose code is imported on demand.
 */
import { screensFor } from '@/core/bundles';

export const digitalCardScreens = screensFor(['in Brazil'], { DigitalCardViewScreen: () => import('./DigitalCardViewScreen') });
