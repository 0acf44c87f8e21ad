/*
 * Declares the points screen with its requirements, importing its code on demand.
 */
import { screensFor } from '@/core/bundles';

export const pointsScreens = screensFor(['person', 'account in reais', 'adult'], {
  PointsScreen: () => import('./PointsScreen'),
});
