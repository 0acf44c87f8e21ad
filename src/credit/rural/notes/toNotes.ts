import { KovNavigation, type Navigation, routeTo } from '@/core/navigation';

/** Returns to the first screen for notes after anything was done with one. */
export const toNotes = (navigation: Navigation) => KovNavigation.reset(0, [routeTo('RuralProductNotes')], navigation);
