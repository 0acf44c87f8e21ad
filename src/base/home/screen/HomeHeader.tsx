/*
 * Draws the top of the home: the greeting, the short account descriptor, the switch that hides
 * amounts and the chat button with its unread count. The amounts and the count come from shared
 * hooks, while the name is read from `KovUser` at each drawing and so needs an event to refresh
 * it. The hooks sit outside `Activity`, so they keep working while another tab is in front.
 * Without a nickname the title is just "Olá".
 */
import { Activity, useEffect, useState } from 'react';
import { getShortAccountDescriptor } from '@/base/menu/getAccountDescriptor';
import { modeOf } from '@/core/accounts';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import { countOf } from '@/core/text';
import { KovUser } from '@/core/user';
import { showAmounts, useAmountsShown } from '@/journeys/amounts/amounts';
import { greetedName } from '@/ui-kit/header/customer-name';
import { KovNavigationHeader } from '@/ui-kit/header/KovNavigationHeader';
import { managerChat, useChatBadgeCount } from './chat';

/** The first name of a person, or the company's name. */
const getNickName = () => greetedName(KovUser.account?.nickname, modeOf(KovUser.account) === 'PJ');

interface Props {
  navigation: Navigation;
  /**
   * Whether the home is the visible tab. It decides if the header counts as shown, not if this
   * component exists.
   */
  isInFront: boolean;
  /** Has to scroll the home to its top. */
  onPressMark(): void;
}

export function HomeHeader({ onPressMark, navigation, isInFront, ...props }: Props) {
  const shown = useAmountsShown();
  const unread = useChatBadgeCount();
  const [, redraw] = useState({});
  // `updateClientProfileInfo` changes the account object in place, which React can't notice. Each
  // event therefore sets a new empty object as state, because an equal value would not cause a new
  // drawing.
  useEffect(() => EventBus.subscribe(LIRRA_CONSTANTS.UPDATE_PROFILE_INFO, redraw, () => redraw({})), []);
  return (
    // When customers come back from another tab, this counts as a new header: the page is named after it, and screen readers start there.
    <Activity mode={isInFront ? 'visible' : 'hidden'}>
      <KovNavigationHeader
        {...props}
        is35Style
        is35Home
        style={{ paddingHorizontal: 4, paddingVertical: 6 }}
        subtitle={getShortAccountDescriptor()}
        title={['Olá', getNickName()].filter(Boolean).join(', ')}
        reported={{ title: getNickName(), accessibilityLabel: 'Página Inicial' }}
        leftButtons={{
          imageName: 'rel-kov-icon',
          accessibilityLabel: 'Kovara',
          selected: true,
          size: 'regular',
          onPress: onPressMark,
        }}
        rightButtons={[
          {
            imageName: shown ? 'ui-visible' : 'ui-hidden',
            accessibilityLabel: shown ? 'Ocultar valores' : 'Mostrar valores',
            // The icon shows the present state, but the label names what a press does: while
            // amounts are visible it says "Ocultar valores", and this passes false.
            onPress: () => void showAmounts(!shown),
          },
          {
            imageName: 'chat-bubble',
            accessibilityLabel: unread > 0 ? `Conversar com o Kov, ${countOf(unread, 'não lida')}` : 'Conversar com o Kov',
            count: unread,
            onPress: () => managerChat(navigation),
          },
        ]}
      />
    </Activity>
  );
}
