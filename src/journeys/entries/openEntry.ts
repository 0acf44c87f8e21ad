import { type Navigation, open } from '@/core/navigation';
import type { Entry } from './Entry';

export function openEntry({ target }: Entry, navigation: Navigation): void {
  if (typeof target === 'function') target(navigation);
  else void open(target, navigation);
}
