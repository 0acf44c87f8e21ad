import { screens } from '@/core/bundles';

export const financeScreens = screens({
  EventsStatement: () => import('./statement/EventsStatement'),
});
