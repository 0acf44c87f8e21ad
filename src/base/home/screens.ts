import { joinScreens, screens, screensFor } from '@/core/bundles';

export const homeScreens = joinScreens(
  screens({
    HomeTabContainer: () => import('./HomeTabContainer'),
    HomeTabContainerSafeMode: () => import('./HomeTabContainerSafeMode'),
    BannerDetailCampaign: () => import('./notices/BannerDetailCampaign'),
    FutureBalancePJScreen: () => import('./balance/FutureBalancePJScreen'),
    HomeWidgets: () => import('./widgets/WidgetsScreen'),
    QuickAccessScreen: () => import('@/base/quick-access/QuickAccessScreen'),
    NotificationPlans: () => import('./NotificationPlans'),
    RedemptionOrderEditor: () => import('./balance/RedemptionOrderEditor'),
  }),
  screensFor(['account'], { Balance: () => import('./balance/BalancesScreen') }),
);
