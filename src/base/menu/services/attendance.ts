/*
 * Holds the contact entries in two layers: the short list for talking to someone, and the full one
 * that begins with it. A change to the short list therefore shows up wherever either is used.
 */
import { NavigationTypes, screenRecord } from '@/core/navigation';
import type { Entry } from '@/journeys/entries';
import { findKov } from './leaveApp';

export const TALK_TO_US: Entry[] = [
  {
    id: 'CHAT',
    label: 'Conversar agora',
    iconName: 'ui-chat',
    target: screenRecord('ChannelChoice'),
  },
  {
    id: 'PHONES',
    label: 'Telefones',
    description: 'Central de atendimento e ouvidoria',
    iconName: 'ui-phone',
    target: screenRecord('Phones'),
  },
];

/** Ways to contact the bank. */
export const AtendimentoArray: Entry[] = [
  ...TALK_TO_US,
  {
    id: 'SERVICE_PASSWORD',
    label: 'Emitir senha de atendimento',
    iconName: 'leisure-ticket',
    target: { type: NavigationTypes.NATIVE_SCREEN, target: 'SenhaAtendimento' },
  },
  {
    id: 'FIND_KOV',
    label: 'Encontre o Kov',
    description: 'Agências e caixas eletrônicos',
    iconName: 'kov-location',
    // Asks the customer first, because the branch finder is a web page outside of the application.
    target: (navigation) => void findKov(navigation),
  },
];
