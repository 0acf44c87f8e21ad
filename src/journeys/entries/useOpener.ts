import type { Navigation, NavigationRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { useEntries } from './useEntries';

/**
 * Returns a function that opens the target, optionally with parameters. Returns undefined if the target isn't on this phone, so
 * that the screen can leave out the button.
 */
export function useOpener(target: NavigationRecord, navigation: Navigation): ((params?: object) => void) | undefined {
  const [entry] = useEntries([{ id: 'opener', label: '', target }]);
  return entry && ((params) => void open({ ...target, params: { ...target.params, ...params } }, navigation));
}
