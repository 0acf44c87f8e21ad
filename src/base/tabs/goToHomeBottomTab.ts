import { EventBus } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import type { TabIndex } from './indexes';

/** Publish this to select a tab of the home. */
export const CHANGE_HOME_TAB_CONTAINER_INDEX_PROGRAMMATICALLY = 'CHANGE_HOME_TAB_CONTAINER_INDEX_PROGRAMMATICALLY';

interface WantedTab {
  index: TabIndex;
  /** Focuses the search field. */
  shouldSetFocusToSearchBar?: boolean;
}

export const showHomeTab = (wanted: WantedTab) => EventBus.publish(CHANGE_HOME_TAB_CONTAINER_INDEX_PROGRAMMATICALLY, wanted);

/** Returns a function that stops listening. */
export const onTabWanted = (show: (wanted: WantedTab) => void) =>
  EventBus.subscribe(CHANGE_HOME_TAB_CONTAINER_INDEX_PROGRAMMATICALLY, 'HomeTabContainer', show);

/** Returns to the home from any screen or bundle, and selects a tab. */
export function goToHomeBottomTab(navigation: Navigation, index: TabIndex): void {
  navigation.navigate('HomeTabContainer');
  showHomeTab({ index });
}
