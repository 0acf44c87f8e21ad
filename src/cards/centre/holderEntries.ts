import { type ScreenFor, screenRecord } from '@/core/navigation';
import { KovUser } from '@/core/user';
import type { Entry } from '@/journeys/entries';
import { NEW_CARD } from '../codes';

const entry = (target: ScreenFor, label: string, iconName: string): Entry => ({
  id: target,
  label,
  iconName,
  target: screenRecord(target),
});

/** Companies change their cards and get new ones by the same request. If the bank lists no cards, it may be because they have none. */
const companyEntry = (areCardsKnown: boolean) =>
  areCardsKnown
    ? entry('CompanyCardHolders', 'Limite empresarial', 'fin-customize')
    : entry('CompanyCardHolders', 'Pedir cartão', 'credit-card-add');

/** Options for the customer, whichever card is selected. */
export const holderEntries = (areCardsKnown: boolean): Entry[] => [
  // Companies request cards through their limit, and young customers get theirs with the account.
  ...(!KovUser.isPJ() && !KovUser.isBrotal()
    ? [entry(NEW_CARD, 'Pedir novo cartão', 'credit-card-add'), entry('MyRegister', 'Meu cadastro', 'ui-user')]
    : []),
  ...(KovUser.isPJ() ? [companyEntry(areCardsKnown)] : []),
  entry('ContactChannels', 'Atendimento', 'ui-phone'),
];
