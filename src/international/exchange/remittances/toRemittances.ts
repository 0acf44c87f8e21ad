import { KovNavigation, type Navigation } from '@/core/navigation';

/** Leaves what has just ended for the list that follows it, above the centre's home. */
export const toRemittances = (navigation: Navigation) =>
  KovNavigation.reset(1, [{ name: 'ExchangeHome' }, { name: 'RemessasCambio' }], navigation);
