/*
 * Registers the tracking page under the name that the menu and the options open.
 */
import { screensFor } from '@/core/bundles';

export const deliveryScreens = screensFor(['in Brazil'], { TrackingCards: () => import('./TrackingCards') });
