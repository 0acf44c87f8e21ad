import { KovNavigation, type Navigation } from '@/core/navigation';
import type { Result } from '@/journeys/pages/ResultScreen';

/** Takes away the screens that led to the order, so that nobody goes back to its button. */
export function showResult(result: Result, navigation: Navigation, name = 'CapResultScreen'): void {
  KovNavigation.reset(1, [{ name: 'CapTitlesScreen' }, { name, params: result }], navigation);
}
