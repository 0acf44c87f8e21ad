/*
 * Defines the card option that opens CardActivity, visible where hasCredit allows it.
 */
import { defineCardOption } from '../options';
import { hasCredit } from '../store';

export const timelineOption = defineCardOption({
  id: 'LINHA_DO_TEMPO',
  label: 'Linha do tempo',
  iconName: 'calendar-dollar',
  place: 'more',
  visibleWhen: hasCredit,
  target: 'CardActivity',
});
