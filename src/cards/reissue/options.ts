/*
 * Describes the card option that starts a replacement: digital cards go to one screen, all others
 * to another, both with the card's params.
 */
import { defineCardOption, paramsOf } from '../options';
import { isDigital } from '../store';

export const reissueOption = defineCardOption({
  id: 'SEGUNDA_VIA',
  label: 'Solicitar segunda via',
  iconName: 'credit-card-add',
  place: 'more',
  flag: 'indicadorSegundaViaCartao',
  event: 'SOLICITAR_2a_VIA',
  gate: true,
  target: ({ card, navigation }) => navigation.navigate(isDigital(card) ? 'ReissueDigitalCard' : 'ReissueCard', paramsOf(card)),
});
