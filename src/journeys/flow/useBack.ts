import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { NavigationBackHandler } from '@/core/navigation';

/** Replaces what going back does on this screen, whether by key, gesture or header button. */
export function useBack(goBack: () => void) {
  const navigation = useContext(NavigationContext);
  const latest = useEffectEvent(goBack);
  useEffect(
    () => navigation && NavigationBackHandler.createNavigationBackHandler(navigation, () => latest()).removeListeners,
    [navigation],
  );
}
