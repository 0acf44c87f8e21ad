/*
 * Maps the marketplace's screen names to functions that import their code, so nothing is imported
 * until such a function is called. `show` opens screens by these names.
 */
import { screensFor } from '@/core/bundles';

export const marketplaceScreens = screensFor(['adult', 'in Brazil', 'visitors too'], {
  E2EHomeScreen: () => import('./home/E2EHomeScreen'),
  E2EListScreen: () => import('./search/E2EListScreen'),
  E2EProductDetailScreen: () => import('./product/E2EProductDetailScreen'),
  E2EProductDescriptionScreen: () => import('./product/E2EProductDescriptionScreen'),
  E2ECartScreen: () => import('./cart/E2ECartScreen'),
  CouponListScreen: () => import('./coupons/CouponListScreen'),
  E2ENoConnectionScreen: () => import('./shared/E2ENoConnectionScreen'),
});
