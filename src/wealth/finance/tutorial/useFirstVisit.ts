import { useEffect } from 'react';
import type { Navigation } from '@/core/navigation';
import { defineMark } from '@/journeys/task/mark';

export const tutorialShown = defineMark('HOME_FS', 'TUTORIAL_HOME_WAS_SHOWED', 'true');

/** Opens the tutorial above the screen, until the customer has once finished or skipped it. */
export function useFirstVisit(navigation: Navigation) {
  useEffect(() => {
    let isThere = true;
    tutorialShown.isSet().then(
      (isShown) => isThere && !isShown && navigation.navigate('tvmuHomeTutorial'),
      () => {}, // a phone that can't tell would show it for ever
    );
    return () => {
      isThere = false;
    };
  }, [navigation]);
}
