import { screens } from '@/core/bundles';

export const couponScreens = screens({
  CupomDetailScreen: () => import('./CupomDetailScreen'),
  CategoriesScreen: () => import('./CategoriesScreen'),
  ShowAllCouponsScreen: () => import('./ShowAllCouponsScreen'),
  CouponsLocationScreen: () => import('./CouponsLocationScreen'),
});
