import type { Navigation } from '@/core/navigation';
import { usePension } from '../../shared/usePension';
import { admit, cardRequestOf, needsBranch } from '../opening';
import { getCheckClient3, getInformativeText, getInformativeTextV3, getSummaryData, postCards } from '../operations';
import { type Contributions, type JuniorDraft, juniorSale } from './product';

const JUNIOR_CARD = 6;

/** Null for a customer who isn't served here. Without a `card` the company offers this customer no Junior plan. */
async function load(): Promise<JuniorDraft | null> {
  const clientPensionPlan = await admit(getCheckClient3);
  if (needsBranch(clientPensionPlan)) return null;
  const [personalData, cards, ...texts] = await Promise.all([
    getSummaryData(),
    postCards(cardRequestOf(clientPensionPlan, 2)),
    getInformativeText(),
    getInformativeTextV3(),
  ]);
  const card = cards.find(({ numeroIdentificadorCartao }) => numeroIdentificadorCartao === JUNIOR_CARD);
  return { clientPensionPlan, personalData, texts: texts.flat(), card, typePlan: 'VGBL' };
}

/** The draft that both journeys for a child begin with. */
export const useJuniorOpening = () => usePension(['junior opening'], load, 'close');

export const startJunior = (opening: JuniorDraft, navigation: Navigation, planMembershipInformation?: Contributions) =>
  juniorSale.flow.begin({ ...opening, planMembershipInformation }, navigation);
