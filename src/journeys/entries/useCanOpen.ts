import { type NavigationRecord, NavigationTypes, type ScreenName } from '@/core/navigation';
import { useEntries } from './useEntries';

/** `canOpen` for components, which are drawn again when more screens become known, some time after the login. */
export function useCanOpen(target: NavigationRecord | ScreenName): boolean {
  const record = typeof target === 'string' ? { type: NavigationTypes.SCREEN, target } : target;
  return useEntries([{ id: 'target', label: '', target: record }]).length > 0;
}
