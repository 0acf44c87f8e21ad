/*
 * Offers the limit screen as an option on cards for which hasCredit holds.
 */
import { defineCardOption } from '../options';
import { hasCredit } from '../store';

export const limitOption = defineCardOption({
  id: 'AJUSTAR_LIMITE',
  label: 'Ajustar limite',
  iconName: 'fin-customize',
  place: 'card',
  visibleWhen: hasCredit,
  target: 'CustomLimitScreen',
});
