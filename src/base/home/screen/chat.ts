import { useEffect, useState } from 'react';
import { chatTarget } from '@/base/shared/chat';
import { AnalyticsCentral, track } from '@/core/analytics';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { canOpen } from '@/journeys/entries';

export const hasChat = () => canOpen(chatTarget());

export function managerChat(navigation: Navigation): void {
  track({ category: 'KEY_CHAT', action: 'CLICKED', name: 'HomePF', level: AnalyticsCentral.EVENT_TYPES.VERY_VERBOSE });
  void open(chatTarget(), navigation);
}

/** How many messages of the bank's people wait to be read. */
export function useChatBadgeCount(): number {
  const [count, setCount] = useState(0);
  useEffect(
    () =>
      EventBus.subscribe(LIRRA_CONSTANTS.UPDATE_BADGE_CHAT, 'ChatBadgeCount', (told) =>
        setCount(Number.isInteger(told) ? told : 0),
      ),
    [],
  );
  return count;
}
