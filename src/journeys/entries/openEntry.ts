/*
 * Reports an entry's event, then opens its target. Either can be a function, which is called
 * instead, or missing, which skips that part.
 */
import { track } from '@/core/analytics';
import type { Navigation } from '@/core/navigation';
import { open } from '@/core/open';
import type { CardEntry } from './Entry';

export function openEntry({ target, event }: Pick<CardEntry, 'target' | 'event'>, navigation: Navigation): void {
  if (typeof event === 'function') event();
  else if (event) track(event);
  if (typeof target === 'function') target(navigation);
  else if (target) void open(target, navigation);
}
