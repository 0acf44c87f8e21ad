import { AnalyticsCentral, track } from '@/core/analytics';
import type { Entry } from '@/journeys/entries';

const pathOf = ({ target, id }: Entry) => (typeof target === 'object' && (target.target || target.targetBundle)) || id;

/** The customer's favourites of the home. The bank learns which of them are opened from here. */
export const quickAccesses = (favourites: Entry[]): Entry[] =>
  favourites.map((entry) => ({
    ...entry,
    event() {
      AnalyticsCentral.getInstance().sendPiwikNavigation(`${pathOf(entry)}/${entry.label}`);
      track({ category: 'Acessos Rápidos', action: entry.label, name: 'onPressQuickAccess' });
    },
  }));
