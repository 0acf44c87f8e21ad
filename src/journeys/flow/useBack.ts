import { useEffect, useRef } from 'react';
import { type Navigation, NavigationBackHandler } from '@/core/navigation';

/** Replaces what going back does on this screen, whether by key, gesture or header button. */
export function useBack(navigation: Navigation, goBack: () => void) {
  const latest = useRef(goBack);
  useEffect(() => {
    latest.current = goBack;
  });
  useEffect(() => {
    const handler = NavigationBackHandler.createNavigationBackHandler(navigation, () => latest.current());
    return handler.removeListeners;
  }, [navigation]);
}
