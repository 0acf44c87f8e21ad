import { screens } from '@/core/bundles';

export const homeScreens = screens({
  HomeTabContainer: () => import('./HomeTabContainer'),
  HomeTabContainerSafeMode: () => import('./HomeTabContainerSafeMode'),
  BalancesScreen: () => import('./balance/BalancesScreen'),
  RedemptionOrderEditor: () => import('./balance/RedemptionOrderEditor'),
});
