import { useEffect } from 'react';
import { showUnreadMessages } from '@/base/tabs/badges';
import { KovRNNotificationManager } from '@/core/shell';

/** By then the customer has the home. */
const COUNTS_IN = 1500;

/** Marks the tab of the messages when there are new ones. Later ones come by themselves. */
export function useUnreadMessages() {
  useEffect(() => {
    const timer = setTimeout(() => {
      import('@/base/messages').then(({ MessagesDataSource }) => MessagesDataSource.updateMessagesAndBadges()).catch(() => {}); // the next news from the phone counts anew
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
