/*
 * Registers the coupon screens under one shared set of conditions. Each screen's module is
 * imported only when its loader is called.
 */
import { screensFor } from '@/core/bundles';

export const couponScreens = screensFor(['person', 'account in reais', 'adult'], {
  CupomDetailScreen: () => import('./CupomDetailScreen'),
  CategoriesScreen: () => import('./CategoriesScreen'),
  ShowAllCouponsScreen: () => import('./ShowAllCouponsScreen'),
  CouponsLocationScreen: () => import('./CouponsLocationScreen'),
});
