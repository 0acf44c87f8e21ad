import type { Navigation, NavigationRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { useEntries } from './useEntries';

/**
 * Gives what opens the place, with parameters of the moment. Gives nothing when the place isn't on this phone: what would
 * lead there is then no button.
 */
export function useOpener(target: NavigationRecord, navigation: Navigation): ((params?: object) => void) | undefined {
  const [entry] = useEntries([{ id: 'opener', label: '', target }]);
  return entry && ((params) => void open({ ...target, params: { ...target.params, ...params } }, navigation));
}
