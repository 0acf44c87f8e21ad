import { type ScreenFor, screenRecord } from '@/core/navigation';
import type { Entry } from '@/journeys/entries';
import { NEW_CARD } from '../codes';
import { mayAskForCard } from './newCard';

const entry = (target: ScreenFor, label: string, iconName: string): Entry => ({
  id: target,
  label,
  iconName,
  target: screenRecord(target),
});

/** Options for the customer, whichever card is selected. */
export const holderEntries = (): Entry[] => [
  ...(mayAskForCard()
    ? [entry(NEW_CARD, 'Pedir novo cartão', 'credit-card-add'), entry('MyRegister', 'Meu cadastro', 'ui-user')]
    : []),
  entry('ContactChannels', 'Atendimento', 'ui-phone'),
];
