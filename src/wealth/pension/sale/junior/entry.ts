import { KovBundleNavigation } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';
import { optional, useAnswer } from '@/core/query';
import { useErrorAlert } from '@/journeys/task/useErrorAlert';
import { getContacts } from '../../withdrawal/operations';
import { clientOf } from '../draft';
import { admit, cardRequestOf, needsBranch } from '../opening';
import { getCheckClient3, getInformativeText, getInformativeTextV3, getSummaryData, postCards } from '../operations';
import { type Contributions, type JuniorDraft, juniorSale } from './product';

const JUNIOR_CARD = 6;

/**
 * Returns null if the customer has to go to a branch. If `card` is undefined, there is no plan for children on offer for this
 * customer.
 */
async function load(): Promise<JuniorDraft | null> {
  const clientPensionPlan = await admit(getCheckClient3);
  if (needsBranch(clientPensionPlan)) return null;
  const personalData = await getSummaryData();
  const [cards, registeredContacts, ...texts] = await Promise.all([
    postCards(cardRequestOf(clientOf({ clientPensionPlan, personalData }), 2)),
    optional(getContacts()),
    getInformativeText(),
    getInformativeTextV3(),
  ]);
  const card = cards.find(({ numeroIdentificadorCartao }) => numeroIdentificadorCartao === JUNIOR_CARD);
  return { clientPensionPlan, personalData, registeredContacts, texts: texts.flat(), card, typePlan: 'VGBL' };
}

/** The initial data for both journeys about children. */
export function useJuniorOpening() {
  const opening = useAnswer(load);
  useErrorAlert(opening.error, { leave: KovBundleNavigation.closeBundle });
  return { ...opening, error: null };
}

export const startJunior = (opening: JuniorDraft, navigation: Navigation, planMembershipInformation?: Contributions) =>
  juniorSale.flow.begin({ ...opening, planMembershipInformation }, navigation);
