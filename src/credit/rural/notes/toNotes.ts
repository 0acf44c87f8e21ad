import { KovNavigation, type Navigation } from '@/core/navigation';

/** Leaves whatever was done with a note for where all of them begin. */
export const toNotes = (navigation: Navigation) => KovNavigation.reset(0, [{ name: 'RuralProductNotes' }], navigation);
