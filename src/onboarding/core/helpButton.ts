import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import { KovUser } from '@/core/user';
import { chatTarget } from '@/engagement/chatTarget';

/** The help button in a task's header. The chat needs a login, so other applicants see the bank's phone numbers. */
export const helpButton = (navigation: Navigation) =>
  KovUser.isUserLoggedIn()
    ? { iconProps: { name: 'ui-chat' }, accessibilityLabel: 'Chat', onPress: () => void open(chatTarget(), navigation) }
    : { iconProps: { name: 'rel-call-center' }, accessibilityLabel: 'Ajuda', onPress: () => navigation.navigate('Phones') };
