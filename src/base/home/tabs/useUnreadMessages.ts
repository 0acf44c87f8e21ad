import { useEffect } from 'react';
import { showUnreadMessages } from '@/base/tabs/badges';
import { KovRNNotificationManager } from '@/core/shell';

/** Wait until the home is usable. */
const COUNTS_IN = 1500;

/** Shows a badge on the messages tab if there are unread ones. After the first count, updates arrive by themselves. */
export function useUnreadMessages() {
  useEffect(() => {
    const timer = setTimeout(() => {
      import('@/base/messages').then(({ MessagesDataSource }) => MessagesDataSource.updateMessagesAndBadges()).catch(() => {}); // the next push message updates the count
    }, COUNTS_IN);
    const told = KovRNNotificationManager.addListener('UpdateBadgeCount', ({ notificationCount }) =>
      showUnreadMessages(notificationCount),
    );
    return () => {
      clearTimeout(timer);
      told.remove();
    };
  }, []);
}
