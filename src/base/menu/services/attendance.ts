import { hasScreen } from '@/core/bundles';
import { enabled, PILOT_APP_CONSTANTS } from '@/core/features';
import { NavigationTypes } from '@/core/navigation';
import { KovRNPlatform } from '@/core/shell';
import { KovUser } from '@/core/user';
import type { Entry } from '@/journeys/entries';
import { findKov } from './leaveApp';

const { MIRVO_CHAT, MIRVO_CHAT_IOS } = PILOT_APP_CONSTANTS;

function chat(): string {
  const isAndroid = KovRNPlatform.getPlatform() === 'android';
  return enabled({ pilot: isAndroid ? MIRVO_CHAT : MIRVO_CHAT_IOS }) ? 'ChatMirvoFaleCom' : 'Chat';
}

/** The ways to reach the people of the bank. */
export const AtendimentoArray: Entry[] = [
  {
    id: 'CHAT',
    label: 'Conversar agora',
    iconName: 'ui-chat',
    visibleWhen: () => KovUser.isUserLoggedIn() && hasScreen(chat()),
    target: ({ navigate }) => navigate(chat(), { currentClientAccount: KovUser.account, currentClient: KovUser.currentClient }),
  },
  {
    id: 'PHONES',
    label: 'Telefones',
    description: 'Central de atendimento e ouvidoria',
    iconName: 'ui-phone',
    target: { type: NavigationTypes.SCREEN, target: 'Phones' },
  },
  {
    id: 'FIND_KOV',
    label: 'Encontre o Kov',
    description: 'Agências e caixas eletrônicos',
    iconName: 'kov-location',
    target: (navigation) => void findKov(navigation),
  },
];
