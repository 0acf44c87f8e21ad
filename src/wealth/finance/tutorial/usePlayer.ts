import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import type { Navigation } from '@/core/navigation';
import { animate } from '@/design-system/motion';
import { leave } from '../shared/leave';
import { DURATIONS, durationOf, INTRO, stopOf } from './script';
import { tutorialShown } from './useFirstVisit';

/** Moves the animation to the customer's current slide, and off the screen at the end. */
export function usePlayer(navigation: Navigation) {
  const [progress] = useState(() => new Animated.Value(0));
  const [place, goTo] = useState(INTRO);
  const [restsAt, setRestsAt] = useState<number>();
  const [isEnding, setEnding] = useState(false);
  const before = useRef(INTRO);

  useEffect(() => {
    let isLatest = true;
    if (isEnding) {
      const close = () => {
        EventBus.publish(LIRRA_CONSTANTS.SHOW_KOVSTATUS_BAR, {});
        leave(navigation);
      };
      animate(progress, 1, () => isLatest && close(), DURATIONS.toCompleteAnimation);
    } else {
      setRestsAt(undefined);
      animate(progress, stopOf(place), () => isLatest && setRestsAt(place), durationOf(before.current, place));
      before.current = place;
    }
    return () => {
      isLatest = false;
    };
  }, [place, isEnding, progress, navigation]);

  /** Called when the customer finishes or skips the tutorial. Stores this first, in case the closing animation is interrupted. */
  function end() {
    void tutorialShown.set();
    setEnding(true);
  }

  return { progress, place, goTo, isAtRest: restsAt === place && !isEnding, isEnding, end };
}
