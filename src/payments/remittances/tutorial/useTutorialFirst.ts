import { useEffect, useState } from 'react';
import type { Navigation } from '@/core/navigation';
import type { defineMark } from '@/journeys/task/mark';

/**
 * Opens a tutorial at a customer's first visit, once `screen` names it. False until the way is clear:
 * a list that was drawn below the tutorial would only flash up and delay it.
 */
export function useTutorialFirst(mark: ReturnType<typeof defineMark>, navigation: Navigation, screen?: string): boolean {
  const [isClear, setClear] = useState(false);
  useEffect(() => {
    if (!screen) return;
    let isThere = true;
    let stopListening: (() => void) | undefined;
    function show() {
      if (!isThere) return false;
      stopListening = navigation.addListener('focus', () => setClear(true));
      navigation.navigate(screen as string, { animated: false });
    }
    void mark
      .once(show)
      .catch(() => {}) // a phone that can't tell shows none
      .then(() => stopListening || setClear(true));
    return () => {
      isThere = false;
      stopListening?.();
    };
  }, [mark, navigation, screen]);
  return isClear;
}
