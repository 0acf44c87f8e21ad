import { useEffect, useState } from 'react';
import { track } from '@/core/analytics';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { enabled, PILOT_APP_CONSTANTS } from '@/core/features';
import { type Navigation, NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { KovUser } from '@/core/user';
import { canOpen } from '@/journeys/entries';

const chat = () => ({
  type: NavigationTypes.SCREEN,
  target: enabled({ pilot: PILOT_APP_CONSTANTS.MIRVO_CHAT }) ? 'ChatMirvoFaleCom' : 'Chat',
});

export const hasChat = () => canOpen(chat());

export function managerChat(navigation: Navigation): void {
  track({ category: 'KEY_CHAT', action: 'CLICKED', name: 'HomePF' });
  const params = { currentClientAccount: KovUser.account, currentClient: KovUser.currentClient };
  void open({ ...chat(), params }, navigation);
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
