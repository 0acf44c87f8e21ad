import { joinScreens, screensFor } from '@/core/bundles';

export const homeScreens = joinScreens(
  screensFor('everybody', {
    HomeTabContainer: () => import('./HomeTabContainer'),
    HomeTabContainerSafeMode: () => import('./HomeTabContainerSafeMode'),
    BannerDetailCampaign: () => import('./notices/BannerDetailCampaign'),
    HomeWidgets: () => import('./widgets/WidgetsScreen'),
    QuickAccessScreen: () => import('@/base/quick-access/QuickAccessScreen'),
    NotificationPlans: () => import('./NotificationPlans'),
    RedemptionOrderEditor: () => import('./balance/RedemptionOrderEditor'),
  }),
  screensFor(['company'], { FutureBalancePJScreen: () => import('./balance/FutureBalancePJScreen') }),
  screensFor(['account'], { Balance: () => import('./balance/BalancesScreen') }),
);
