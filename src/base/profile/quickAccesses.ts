import { AnalyticsCentral, track } from '@/core/analytics';
import type { Entry } from '@/journeys/entries';

const pathOf = ({ target, id }: Entry) => (typeof target === 'object' && (target.target || target.targetBundle)) || id;

/** The shortcuts that the customer has chosen for the home. Analytics reports that they were opened from the profile. */
export const quickAccesses = (favourites: Entry[]): Entry[] =>
  favourites.map((entry) => ({
    ...entry,
    event() {
      AnalyticsCentral.getInstance().sendPiwikNavigation(`${pathOf(entry)}/${entry.label}`);
      track({ category: 'Acessos Rápidos', action: entry.label, name: 'onPressQuickAccess' });
    },
  }));
