import { useEffect } from 'react';

/** By then the customer has the home. */
const COUNTS_IN = 1500;

/** Marks the tab of the messages when there are new ones. Later ones come by themselves. */
export function useUnreadMessages() {
  useEffect(() => {
    const timer = setTimeout(async () => {
      const { MessagesDataSource } = await import('@/base/messages');
      await MessagesDataSource.updateMessagesAndBadges();
    }, COUNTS_IN);
    return () => clearTimeout(timer);
  }, []);
}
