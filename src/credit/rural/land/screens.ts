/*
 * Hands `screensFor` both land scenes as import functions, for loading on demand.
 */
import { screensFor } from '@/core/bundles';

export const landScreens = screensFor(['person', 'account in reais', 'adult'], {
  LocationScene: () => import('./LocationScene'),
  FarmhouseScene: () => import('./FarmhouseScene'),
});
