import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import { AnalyticsCentral, track } from '@/core/analytics';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { chatTarget } from '@/engagement/chatTarget';

export function managerChat(navigation: Navigation): void {
  track({ category: 'KEY_CHAT', action: 'CLICKED', name: 'HomePF', level: AnalyticsCentral.EVENT_TYPES.VERY_VERBOSE });
  void open(chatTarget(), navigation);
}

const HOME_IS_DRAWN = 2000;

async function countUnread() {
  const { consultUnreadMessages } = await import('@/engagement/debates/unread');
  await consultUnreadMessages();
}

/** The number of unread chat messages. */
export function useChatBadgeCount(): number {
  const [count, setCount] = useState(0);
  useEffect(
    () =>
      EventBus.subscribe(LIRRA_CONSTANTS.UPDATE_BADGE_CHAT, 'ChatBadgeCount', (told) =>
        setCount(Number.isInteger(told) ? told : 0),
      ),
    [],
  );
  const home = useContext(NavigationContext);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    function countSoon() {
      clearTimeout(timer);
      // If the count fails, the chat simply has no badge.
      timer = setTimeout(() => countUnread().catch(() => {}), HOME_IS_DRAWN);
    }
    countSoon();
    // Messages may have arrived while the customer was on another screen.
    const stop = home?.addListener('focus', countSoon);
    return () => {
      clearTimeout(timer);
      stop?.();
    };
  }, [home]);
  return count;
}
