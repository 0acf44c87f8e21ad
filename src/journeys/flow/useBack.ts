import { useEffect, useRef } from 'react';
import { type Navigation, NavigationBackHandler } from '@/core/navigation';

/** Gives a screen its own way back, for the phone's key, the gesture and the header's arrow alike. */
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
