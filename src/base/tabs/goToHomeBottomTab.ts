import { EventBus } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import type { TabIndex } from './indexes';

/** Brings a tab of the home to the front. */
export const CHANGE_HOME_TAB_CONTAINER_INDEX_PROGRAMMATICALLY = 'CHANGE_HOME_TAB_CONTAINER_INDEX_PROGRAMMATICALLY';

interface WantedTab {
  index: TabIndex;
  /** The customer wants to type at once. */
  shouldSetFocusToSearchBar?: boolean;
}

export const showHomeTab = (wanted: WantedTab) => EventBus.publish(CHANGE_HOME_TAB_CONTAINER_INDEX_PROGRAMMATICALLY, wanted);

/** Gives the function that stops listening. */
export const onTabWanted = (show: (wanted: WantedTab) => void) =>
  EventBus.subscribe(CHANGE_HOME_TAB_CONTAINER_INDEX_PROGRAMMATICALLY, 'HomeTabContainer', show);

/** Back to the home, on one of its tabs, from whichever screen or bundle. */
export function goToHomeBottomTab(navigation: Navigation, index: TabIndex): void {
  navigation.navigate('HomeTabContainer');
  showHomeTab({ index });
}
