import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { AnalyticsCentral, track } from '@/core/analytics';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { scopedStore } from '@/core/state';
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

/** Stored, so that the number doesn't disappear for a moment whenever the home starts again after a journey. */
const badge = scopedStore('session', () => ({ count: 0 }));

/** The number of unread chat messages. */
export function useChatBadgeCount(): number {
  const { count } = badge();
  useEffect(
    () =>
      EventBus.subscribe(LIRRA_CONSTANTS.UPDATE_BADGE_CHAT, 'ChatBadgeCount', (told) =>
        badge.setState({ count: Number.isInteger(told) ? told : 0 }),
      ),
    [],
  );
  const home = useContext(NavigationContext);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    function countSoon() {
      clearTimeout(timer);
      // If the count fails, the badge stays as it is.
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
