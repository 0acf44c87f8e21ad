/*
 * Defines the card widget. For Brotal customers a failed load is recorded and becomes an empty
 * list, which isEmpty then reports as empty; for everybody else the error is thrown on to whoever
 * called load.
 */
import { HOME_ITEMS_IDS } from '@/core/accounts';
import { track } from '@/core/analytics';
import { screenRecord } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { defineWidget } from '@/journeys/widget';
import type { Cards } from '../store/card';
import { loadCards } from '../store/store';
import { CardWidget } from './CardWidget';

/** Errors aren't shown to young customers, only recorded by analytics. */
function quietly(error: Error): Cards {
  if (!KovUser.isBrotal()) throw error;
  track({ category: 'Brotal', action: 'Cartão - Quebra', name: error.stack ?? String(error) });
  return { cards: [] };
}

export const cardWidget = defineWidget<Cards>({
  id: HOME_ITEMS_IDS.CARTOES,
  title: 'Cartões',
  actions: [{ id: 'cards', label: 'Gerenciar cartões', target: screenRecord('CardTimeline') }],
  load: () => loadCards().catch(quietly),
  // For other customers this stays false even without cards.
  isEmpty: ({ cards }) => !cards.length && KovUser.isBrotal(),
  view: CardWidget,
});
