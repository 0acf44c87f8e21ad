import { KovNavigation, type Navigation, routeTo, type ScreenFor } from '@/core/navigation';
import type { Shown } from './BondResultScreen';

/**
 * Shows the result and removes the screens that led to it, so that the customer can't repeat the order. Only the insurance centre
 * stays open below.
 */
export function showResult(result: Shown, navigation: Navigation, name: ScreenFor<Shown> = 'CapResultScreen'): void {
  const central = navigation.getState().routes.filter((route) => route.name === 'InsuranceCentral');
  const routes = [...central, routeTo('CapTitlesScreen'), routeTo(name, result)];
  KovNavigation.reset(routes.length - 1, routes, navigation);
}
