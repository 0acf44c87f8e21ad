import { KovNavigation, type Navigation, routeTo } from '@/core/navigation';

/** Returns to the customer's notes after anything was done with one. The first screen for notes is behind them. */
export const toNotes = (navigation: Navigation) =>
  KovNavigation.reset(1, [routeTo('RuralProductNotes'), routeTo('RuralProductNoteList', { purpose: 'follow' })], navigation);
