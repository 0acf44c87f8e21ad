/*
 * Offers the benefits screen as an option of cards for which `hasCredit` holds.
 */
import { defineCardOption } from '../options';
import { hasCredit } from '../store';

export const benefitsOption = defineCardOption({
  id: 'BENEFICIOS',
  label: 'Benefícios e anuidade',
  iconName: 'rewards-gift',
  place: 'card',
  visibleWhen: hasCredit,
  target: 'LumenoBenefits',
});
