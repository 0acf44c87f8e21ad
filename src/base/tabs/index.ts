// For the screens inside the home's tabs. The home itself puts the tabs together.

export { setTabBadge } from './badges';
export {
  CHANGE_HOME_TAB_CONTAINER_INDEX_PROGRAMMATICALLY,
  goToHomeBottomTab,
  showHomeTab,
} from './goToHomeBottomTab';
export { type TabIndex, tabBarIndexes } from './indexes';
export { hasSearchScreen, mustShowSearchTab } from './search-tab';
export type { HomeParams, TabScreenProps } from './TabScreen';
