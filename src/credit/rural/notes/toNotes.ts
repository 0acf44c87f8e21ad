import { KovNavigation, type Navigation } from '@/core/navigation';

/** Returns to the first screen for notes after anything was done with one. */
export const toNotes = (navigation: Navigation) => KovNavigation.reset(0, [{ name: 'RuralProductNotes' }], navigation);
