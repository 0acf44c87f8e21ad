import { KovNavigation, type Navigation, routeTo } from '@/core/navigation';

/** Closes all screens of DDA except a new list of bills. */
export const startAnew = (navigation: Navigation) => KovNavigation.moduleResetTo(routeTo('InitialScreen'), navigation);
