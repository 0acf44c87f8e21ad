/*
 * Maps two planting scene names to dynamic imports, so each loads separately.
 */
import { screensFor } from '@/core/bundles';

export const plantingScreens = screensFor(['person', 'account in reais', 'adult'], {
  SoilScene: () => import('./SoilScene'),
  CalendarScene: () => import('./CalendarScene'),
});
