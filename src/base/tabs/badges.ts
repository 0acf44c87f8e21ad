import { KovRNNotificationManager } from '@/core/shell';
import { scopedStore } from '@/core/state';
import { type TabIndex, tabBarIndexes } from './indexes';

/** What the tabs count: unread messages, things to do. */
const badges = scopedStore('session', () => ({}) as Partial<Record<TabIndex, number>>);

export const useTabBadges = () => badges();

/** 0 takes the badge away. */
export const setTabBadge = (tab: TabIndex, count: number) => badges.setState({ [tab]: count });

/** The phone knows whether this customer is to see the count. */
export const showUnreadMessages = (count: number) =>
  KovRNNotificationManager.showNotificationBadgeForLoggedUser((_error, shown) =>
    setTabBadge(tabBarIndexes.NOTIFICATION, shown === true ? count : 0),
  );
