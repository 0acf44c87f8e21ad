import { useEffect } from 'react';
import { AppState } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { checking } from './checking';
import { executePendingOperation } from './pending';

/**
 * Continues an operation that is waiting in the shell, both now and whenever the application returns to the front, because a link
 * may have opened it. With `startsAtOnce` false it doesn't start now, since the customer came for something else.
 */
export function usePendingOperation(navigation: Navigation, startsAtOnce = true): void {
  useEffect(() => {
    if (startsAtOnce) executePendingOperation(navigation);
    const listener = AppState.addEventListener('change', (state) => {
      if (state === 'active') executePendingOperation(navigation);
    });
    const forget = navigation.addListener('focus', () => checking.setState({ opened: undefined }));
    return () => {
      listener?.remove();
      forget();
    };
  }, [navigation, startsAtOnce]);
}
