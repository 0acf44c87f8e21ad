import { screens } from '@/core/bundles';

export const homeScreens = screens({
  HomeTabContainer: () => import('./HomeTabContainer'),
  HomeTabContainerSafeMode: () => import('./HomeTabContainerSafeMode'),
  BannerDetailCampaign: () => import('./notices/BannerDetailCampaign'),
  Balance: () => import('./balance/BalancesScreen'),
  FutureBalancePJScreen: () => import('./balance/FutureBalancePJScreen'),
  HomeWidgets: () => import('./widgets/WidgetsScreen'),
  QuickAccessScreen: () => import('@/base/quick-access/QuickAccessScreen'),
  NotificationPlans: () => import('./NotificationPlans'),
  RedemptionOrderEditor: () => import('./balance/RedemptionOrderEditor'),
});
