import { useEffect } from 'react';
import type { Navigation } from '@/core/navigation';
import { defineMark } from '@/journeys/task/mark';

export const tutorialShown = defineMark('HOME_FS', 'TUTORIAL_HOME_WAS_SHOWED', 'true');

/** Opens the tutorial on top of the screen until the customer has finished or skipped it once. */
export function useFirstVisit(navigation: Navigation) {
  useEffect(() => {
    let isThere = true;
    tutorialShown.isSet().then(
      (isShown) => isThere && !isShown && navigation.navigate('tvmuHomeTutorial'),
      () => {}, // if this can't be read, the tutorial would open every time
    );
    return () => {
      isThere = false;
    };
  }, [navigation]);
}
