import { useEffect, useState } from 'react';
import type { Navigation, ScreenFor } from '@/core/navigation';
import type { defineMark } from '@/journeys/task/mark';

/**
 * Opens a tutorial on the first visit, as soon as `screen` is known. Returns false until the tutorial has been opened or skipped,
 * so that the screen below isn't drawn too early.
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
      navigation.navigate(screen as ScreenFor, { animated: false });
    }
    void mark.once(show).then(() => stopListening || setClear(true));
    return () => {
      isThere = false;
      stopListening?.();
    };
  }, [mark, navigation, screen]);
  return isClear;
}
