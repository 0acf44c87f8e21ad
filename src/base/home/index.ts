// What the other tabs and areas use of the home.

export { setTabBadge } from './tabs/badges';
export {
  CHANGE_HOME_TAB_CONTAINER_INDEX_PROGRAMMATICALLY,
  goToHomeBottomTab,
  showHomeTab,
} from './tabs/goToHomeBottomTab';
export { type TabIndex, tabBarIndexes } from './tabs/indexes';
export { hasSearchScreen } from './tabs/search-tab';
export type { HomeParams, TabScreenProps } from './tabs/TabScreen';
