/*
 * Defines the card option that opens TollTag; unlike the timeline's, it sets needsWorkingCard.
 */
import { defineCardOption } from '../options';
import { hasCredit } from '../store';

export const tollTagOption = defineCardOption({
  id: 'TAG_PEDAGIO',
  label: 'Tag de pedágio',
  iconName: 'car',
  place: 'more',
  visibleWhen: hasCredit,
  needsWorkingCard: true,
  target: 'TollTag',
});
