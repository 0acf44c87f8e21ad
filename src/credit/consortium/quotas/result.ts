import type { Navigation } from '@/core/navigation';
import type { Result } from '@/journeys/pages/ResultScreen';
import { buildNavigatorParams, resetNavigation } from '../navigation';

/** Shows the result of a change to a quota, and removes the screens that led to it. */
export function showResult(navigation: Navigation, result: Pick<Result, 'kind' | 'title' | 'text' | 'details'>) {
  resetNavigation(navigation, 'ConsortiumResult', buildNavigatorParams(result));
}
