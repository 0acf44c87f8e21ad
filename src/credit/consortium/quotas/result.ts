import type { Navigation } from '@/core/navigation';
import type { Result } from '@/journeys/pages/ResultScreen';
import { buildNavigatorParams, resetNavigation } from '../navigation';
import { refreshConsortium } from '../queries';

/** What happened to a quota. The steps that led there go. */
export function showResult(navigation: Navigation, result: Pick<Result, 'kind' | 'title' | 'text' | 'details'>) {
  void refreshConsortium();
  resetNavigation(navigation, 'ConsortiumResult', buildNavigatorParams(result));
}
