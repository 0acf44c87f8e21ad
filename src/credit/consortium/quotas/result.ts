import type { Navigation } from '@/core/navigation';
import type { Result } from '@/journeys/pages/ResultScreen';
import { buildNavigatorParams, resetNavigation } from '../navigation';

interface Shown extends Pick<Result, 'kind' | 'title' | 'amount' | 'text' | 'details'> {
  /** Passed on from the steps before, so that analysts know to which segment the result belongs. */
  prefix?: string;
}

/** Shows the result of a change to a quota, and removes the screens that led to it. */
export function showResult(navigation: Navigation, result: Shown) {
  resetNavigation(navigation, 'ConsortiumResult', buildNavigatorParams(result));
}
