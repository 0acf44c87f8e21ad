// What the other tabs and areas use of the home.

export { HomeBalance } from './balance/HomeBalance';
export { type InsuranceBenefit, openInsuranceBenefitSheet, showNoRedemption, trackMyBenefitsClick } from './insurance/benefits';
export { nextScreen } from './notification-plans';
export { type OperationParams, ReactNavigationController } from './operations/ReactNavigationController';
export { type CentralData, type CentralItem, PaymentCentralHomeController } from './payment-central/PaymentCentralHomeController';
export { updateClientProfileInfo } from './profile-info';
export { setTabBadge } from './tabs/badges';
export {
  CHANGE_HOME_TAB_CONTAINER_INDEX_PROGRAMMATICALLY,
  goToHomeBottomTab,
  showHomeTab,
} from './tabs/goToHomeBottomTab';
export { type TabIndex, tabBarIndexes } from './tabs/indexes';
export { hasSearchScreen, mustShowSearchTab } from './tabs/search-tab';
export type { HomeParams, TabScreenProps } from './tabs/TabScreen';
