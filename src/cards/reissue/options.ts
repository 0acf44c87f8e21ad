import { defineCardOption, paramsOf } from '../options';
import { type Card, isDigital } from '../store';

export const reissueScreenFor = (card: Card) => (isDigital(card) ? 'ReissueDigitalCard' : 'ReissueCard');

export const reissueOption = defineCardOption({
  id: 'SEGUNDA_VIA',
  label: 'Solicitar segunda via',
  iconName: 'credit-card-add',
  place: 'more',
  flag: 'indicadorSegundaViaCartao',
  event: 'SOLICITAR_2a_VIA',
  gate: true,
  target: ({ card, navigation }) => navigation.navigate(reissueScreenFor(card), paramsOf(card)),
});
