/*
 * Registers the screens that belong to the home, grouped by what a customer must have to open
 * them. The code of each screen loads through its import function when needed.
 */
import { joinScreens, screensFor } from '@/core/bundles';

export const homeScreens = joinScreens(
  screensFor(['customer'], {
    // The keys are the names passed to `navigate`, as `HomeScreen` does with "HomeWidgets" and
    // "Balance", so a renamed key has to be changed there too.
    HomeTabContainer: () => import('./HomeTabContainer'),
    HomeTabContainerSafeMode: () => import('./HomeTabContainerSafeMode'),
    BannerDetailCampaign: () => import('./notices/BannerDetailCampaign'),
    HomeWidgets: () => import('./widgets/WidgetsScreen'),
    QuickAccessScreen: () => import('@/base/quick-access/QuickAccessScreen'),
    RedemptionOrderEditor: () => import('./balance/RedemptionOrderEditor'),
  }),
  screensFor(['account in reais', 'adult'], { NotificationPlans: () => import('./NotificationPlans') }),
  screensFor(['company'], { FutureBalancePJScreen: () => import('./balance/FutureBalancePJScreen') }),
  screensFor(['account'], { Balance: () => import('./balance/BalancesScreen') }),
);
