import { KovNavigation, type Navigation } from '@/core/navigation';
import type { Result } from '@/journeys/pages/ResultScreen';

/** Takes away the screens that led to the order, so that nobody goes back to its button. Only the central stays below. */
export function showResult(result: Result, navigation: Navigation, name = 'CapResultScreen'): void {
  const central = navigation.getState().routes.filter((route) => route.name === 'InsuranceCentral');
  const routes = [...central, { name: 'CapTitlesScreen' }, { name, params: result }];
  KovNavigation.reset(routes.length - 1, routes, navigation);
}
