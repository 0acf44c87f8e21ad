import { defineCardOption, type Opening, paramsOf } from '../options';
import type { Onboarding } from '../pages';
import { hasCredit, isBlocked, loadCards } from '../store';
import { translate } from './texts';
import { virtualCardsOf } from './virtualCard';

const buildVirtualCardsOnboarding = ({ card, navigation }: Opening): Onboarding => ({
  items: [
    { image: 'virtual_card_01', title: translate('cards.virtualCards.onboarding.buy') },
    { image: 'virtual_card_02', title: translate('cards.virtualCards.onboarding.limit') },
    { image: 'virtual_card_03', title: translate('cards.virtualCards.onboarding.create') },
  ],
  labelButton: 'Criar cartão virtual',
  onPress: () => navigation.replace('VirtualCardCreation', paramsOf(card)),
});

export const virtualCardsOption = defineCardOption({
  id: 'CARTAO_VIRTUAL',
  label: 'Cartão virtual',
  iconName: 'credit-card-add',
  place: 'quick',
  visibleWhen: hasCredit,
  // Without a virtual card, a blocked one can't get any. The list says so at once.
  password: (card) => !isBlocked(card),
  loadFirst: async (card) => virtualCardsOf((await loadCards()).cards, card),
  onboarding: (opening) => (opening.loaded.length || isBlocked(opening.card) ? undefined : buildVirtualCardsOnboarding(opening)),
  target: 'VirtualCardsScreen',
  creation: 'VirtualCardCreation',
});
