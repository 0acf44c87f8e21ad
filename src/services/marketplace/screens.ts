import { screens } from '@/core/bundles';

export const marketplaceScreens = screens({
  E2EHomeScreen: () => import('./home/E2EHomeScreen'),
  E2EListScreen: () => import('./search/E2EListScreen'),
  E2EProductDetailScreen: () => import('./product/E2EProductDetailScreen'),
  E2EProductDescriptionScreen: () => import('./product/E2EProductDescriptionScreen'),
  E2ECartScreen: () => import('./cart/E2ECartScreen'),
  CouponListScreen: () => import('./coupons/CouponListScreen'),
  E2ENoConnectionScreen: () => import('./shared/E2ENoConnectionScreen'),
});
