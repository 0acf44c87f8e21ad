import { track } from '@/core/analytics';
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import type { Entry } from './Entry';

export function openEntry({ target, event }: Entry, navigation: Navigation): void {
  if (typeof event === 'function') event();
  else if (event) track(event);
  if (typeof target === 'function') target(navigation);
  else void open(target, navigation);
}
