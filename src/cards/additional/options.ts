/*
 * Adds the additional cards to the options of a card. The present cards are loaded before the
 * option opens, because they decide what comes first: an introduction that leads to the order, or
 * the `AdditionalCardsCenter` screen.
 */
import { fetchAnswer } from '@/core/query';
import { defineCardOption, type Opening, paramsOf } from '../options';
import type { Onboarding } from '../pages';
import type { Annuity } from './operations';
import { findAdditionalCards } from './query';
import { priceOf, translate } from './texts';

function buildAdditionalCardsOnboarding({ card, navigation }: Opening, annuity?: Annuity): Onboarding {
  // Undefined if the annuity is unknown or has no installments. The last page then has no
  // description, rather than a price of zero.
  const price = annuity && priceOf(annuity);
  return {
    items: [
      { image: 'additional_card_01', title: translate('cards.additionalCards.onboarding.firstTitle') },
      { image: 'additional_card_02', title: translate('cards.additionalCards.onboarding.secondTitle') },
      {
        image: 'additional_card_03',
        title: translate('cards.additionalCards.onboarding.thirdTitle'),
        description: price && translate('cards.additionalCards.onboarding.thirdSubtitle', price),
      },
    ],
    labelButton: 'Pedir adicional',
    // Replaces the introduction, so that going back from the order doesn't return to it.
    onPress: () => navigation.replace('DocumentsRequiredToAddCard', paramsOf(card)),
  };
}

export const additionalCardsOption = defineCardOption({
  id: 'CARTAO_ADICIONAL',
  label: 'Cartões adicionais',
  iconName: 'credit-card-add',
  place: 'more',
  flag: 'indicadorCartaoAdicional',
  loadFirst: (card) => fetchAnswer(findAdditionalCards, { numeroContaCartao: card.numeroContaCartao }),
  // Whoever has at least one additional card gets no introduction.
  onboarding: (opening) =>
    opening.loaded.additionalCards.length ? undefined : buildAdditionalCardsOnboarding(opening, opening.loaded.annuity),
  target: 'AdditionalCardsCenter',
});
