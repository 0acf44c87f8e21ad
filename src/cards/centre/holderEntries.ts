import { type ScreenFor, screenRecord } from '@/core/navigation';
import { KovUser } from '@/core/user';
import type { Entry } from '@/journeys/entries';
import { NEW_CARD } from '../codes';
import { mayAskForCard } from './newCard';

const entry = (target: ScreenFor, label: string, iconName: string): Entry => ({
  id: target,
  label,
  iconName,
  target: screenRecord(target),
});

/** Options for the customer, whichever card is selected. If the bank lists no cards, it may be because a company has none yet. */
export const holderEntries = (areCardsKnown: boolean): Entry[] => [
  ...(mayAskForCard()
    ? [entry(NEW_CARD, 'Pedir novo cartão', 'credit-card-add'), entry('MyRegister', 'Meu cadastro', 'ui-user')]
    : []),
  ...(KovUser.isPJ() && !areCardsKnown ? [entry('CompanyCardHolders', 'Pedir cartão', 'credit-card-add')] : []),
  entry('ContactChannels', 'Atendimento', 'ui-phone'),
];
