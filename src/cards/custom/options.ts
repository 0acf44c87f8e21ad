/*
 * Adds custom cards to the options of a card, with three introductory pictures before the flow
 * begins.
 */
import { fetchAnswer } from '@/core/query';
import { defineCardOption, type Opening, paramsOf } from '../options';
import type { Onboarding } from '../pages';
import { isDigital } from '../store';
import { getStoreProductsPricesRequest } from './operations';
import { translate } from './texts';

const buildCustomCardOnboarding = ({ card, navigation }: Opening): Onboarding => ({
  items: [
    { image: 'card_custom_01', title: translate('customCard.onboarding.firstTitle') },
    { image: 'card_custom_02', title: translate('customCard.onboarding.secondTitle') },
    { image: 'card_custom_03', title: translate('customCard.onboarding.thirdTitle') },
  ],
  labelButton: 'Escolher imagem',
  // Takes the place of the introduction, so that going back from CustomCard doesn't lead through
  // it again.
  onPress: () => navigation.replace('CustomCard', paramsOf(card)),
});

export const customCardOption = defineCardOption({
  id: 'CARTAO_PERSONALIZADO',
  label: 'Personalizar cartão',
  iconName: 'image-page',
  place: 'more',
  flag: 'indicadorCartaoPersonalizado',
  // Digital cards aren't sent, so there is no plastic to print a picture on.
  visibleWhen: (card) => !isDigital(card),
  needsWorkingCard: true,
  // The same request that CustomCard reads for its products.
  loadFirst: () => fetchAnswer(getStoreProductsPricesRequest),
  onboarding: buildCustomCardOnboarding,
  target: 'CustomCard',
});
