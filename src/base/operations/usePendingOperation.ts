import { useEffect } from 'react';
import { AppState } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { executePendingOperation } from './pending';

/**
 * Goes on with what waits in the shell: at once, and whenever the application comes back to the front, for a link
 * may have brought it there. `startsAtOnce` is false for a customer who came for something else.
 */
export function usePendingOperation(navigation: Navigation, startsAtOnce = true): void {
  useEffect(() => {
    if (startsAtOnce) executePendingOperation(navigation);
    const listener = AppState.addEventListener('change', (state) => {
      if (state === 'active') executePendingOperation(navigation);
    });
    return () => listener?.remove();
  }, [navigation, startsAtOnce]);
}
