/*
 * Ties the route names of the accessibility loan to its screens, under one set of conditions. Each
 * screen is imported only when its function is called.
 */
import { screensFor } from '@/core/bundles';

export const accessibilityScreens = screensFor(['person', 'in Brazil', 'adult'], {
  AccessibilityModalitiesChooseItems: () => import('./ChooseItems'),
  AccessibilityModalitiesSearchItemList: () => import('./SearchItems'),
  AccessibilityModalitiesSeller: () => import('./Seller'),
  AccessibilityModalitiesItemInfo: () => import('./ItemInfo'),
});
