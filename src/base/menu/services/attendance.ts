import { chatTarget } from '@/base/shared/chat';
import { NavigationTypes } from '@/core/navigation';
import { open } from '@/core/open';
import { KovUser } from '@/core/user';
import { canOpen, type Entry } from '@/journeys/entries';
import { findKov } from './leaveApp';

/** The ways to reach the people of the bank. */
export const AtendimentoArray: Entry[] = [
  {
    id: 'CHAT',
    label: 'Conversar agora',
    iconName: 'ui-chat',
    visibleWhen: () => KovUser.isUserLoggedIn() && canOpen(chatTarget()),
    target: (navigation) => void open(chatTarget(), navigation),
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
