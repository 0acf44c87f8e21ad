import { NavigationTypes } from '@/core/navigation';
import type { Entry } from '@/journeys/entries';
import { NEW_CARD } from '../codes';
import { mayAskForCard } from './newCard';

const entry = (target: string, label: string, iconName: string): Entry => ({
  id: target,
  label,
  iconName,
  target: { type: NavigationTypes.SCREEN, target },
});

/** Options for the customer, whichever card is selected. */
export const holderEntries = (): Entry[] => [
  ...(mayAskForCard()
    ? [entry(NEW_CARD, 'Pedir novo cartão', 'credit-card-add'), entry('MyRegister', 'Meu cadastro', 'ui-user')]
    : []),
  entry('ContactChannels', 'Atendimento', 'ui-phone'),
];
