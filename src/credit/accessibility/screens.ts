import { screens } from '@/core/bundles';

export const accessibilityScreens = screens({
  AccessibilityModalitiesChooseItems: () => import('./ChooseItems'),
  AccessibilityModalitiesSearchItemList: () => import('./SearchItems'),
  AccessibilityModalitiesSeller: () => import('./Seller'),
  AccessibilityModalitiesItemInfo: () => import('./ItemInfo'),
});
