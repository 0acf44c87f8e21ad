/*
 * Clears the navigation stack and leaves MyLoans as its single route.
 */
import { KovNavigation, type Navigation, routeTo } from '@/core/navigation';

export const resetToMyLoans = (navigation: Navigation) => KovNavigation.reset(0, [routeTo('MyLoans')], navigation);
