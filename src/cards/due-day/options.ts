/*
 * Offers the due day among the invoice options of cards with credit, and shows the present day if
 * known.
 */
import { defineCardOption } from '../options';
import { hasCredit } from '../store';

export const dueDayOption = defineCardOption({
  id: 'DATA_VENCIMENTO',
  label: 'Vencimento da fatura',
  description: ({ diaVencimentoConta: day }) => (day ? `Todo dia ${day}` : undefined),
  iconName: 'ui-calendar',
  place: 'invoice',
  visibleWhen: hasCredit,
  target: 'DueDate',
});
