import { KovNavigation, type Navigation } from '@/core/navigation';

/** Closes all screens of DDA except a new list of bills. */
export const startAnew = (navigation: Navigation) => KovNavigation.moduleResetTo('InitialScreen', {}, navigation);
