/*
 * Places the bracelets among a card's further options and decides where opening them leads. The
 * bracelets are loaded first: a customer who has none sees three introductory pages and goes on to
 * the order, unless the card has a hindrance, and the others go to the list.
 */
import { fetchAnswer } from '@/core/query';
import { defineCardOption, type Opening, paramsOf } from '../options';
import { hindranceOf, type Onboarding } from '../pages';
import { hasCredit } from '../store';
import { loadBracelets } from './bracelets';
import { translate } from './texts';

const buildBraceletsOnboarding = ({ card, navigation }: Opening): Onboarding => ({
  items: [
    { image: 'bracelets_01', title: translate('bracelets.onboarding.pageOne') },
    { image: 'bracelets_02', title: translate('bracelets.onboarding.pageTwo') },
    { image: 'bracelets_03', title: translate('bracelets.onboarding.pageThree') },
  ],
  labelButton: 'Escolher pulseira',
  // Replaces the introduction, so that going back from the order doesn't return to it.
  onPress: () => navigation.replace('BraceletCreation', paramsOf(card)),
});

export const braceletsOption = defineCardOption({
  id: 'PULSEIRAS',
  label: 'Pulseiras',
  iconName: 'smart-watch-square',
  place: 'more',
  visibleWhen: hasCredit,
  // The result reaches `onboarding` as `opening.loaded`.
  loadFirst: (card) => fetchAnswer(loadBracelets, card),
  // A bracelet is paid with the card.
  onboarding: (opening) => (opening.loaded.length || hindranceOf(opening.card) ? undefined : buildBraceletsOnboarding(opening)),
  target: 'Bracelets',
});
