import { KovRNNotificationManager } from '@/core/shell';
import { scopedStore } from '@/core/state';
import { type TabIndex, tabBarIndexes } from './indexes';

/** The numbers on the tabs, such as unread messages. */
const badges = scopedStore('session', () => ({}) as Partial<Record<TabIndex, number>>);

export const useTabBadges = () => badges();

/** 0 removes the badge. */
export const setTabBadge = (tab: TabIndex, count: number) => badges.setState({ [tab]: count });

/** The phone's settings decide whether the badge is shown. */
export const showUnreadMessages = (count: number) =>
  KovRNNotificationManager.showNotificationBadgeForLoggedUser((_error, shown) =>
    setTabBadge(tabBarIndexes.NOTIFICATION, shown === true ? count : 0),
  );
