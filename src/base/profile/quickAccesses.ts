import { AnalyticsCentral } from '@/core/analytics';
import { type Entry, openEntry } from '@/journeys/entries';

const pathOf = ({ target, id }: Entry) => (typeof target === 'object' && (target.target || target.targetBundle)) || id;

/** The customer's favourites of the home. The bank learns which of them are opened from here. */
export const quickAccesses = (favourites: Entry[]): Entry[] =>
  favourites.map((entry) => ({
    ...entry,
    event: { category: 'Acessos Rápidos', action: entry.label, name: 'onPressQuickAccess' },
    target(navigation) {
      AnalyticsCentral.getInstance().sendPiwikNavigation(`${pathOf(entry)}/${entry.label}`);
      openEntry({ ...entry, event: undefined }, navigation);
    },
  }));
