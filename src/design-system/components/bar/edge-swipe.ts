import { useRef, useState } from 'react';
import { type GestureResponderEvent, PanResponder, type PanResponderGestureState } from 'react-native';

/** How far from the left edge a swipe back may start. */
const PAN_RESPONDER_AREA_WIDTH = 40;
/** A finger that presses a button easily moves ten points or more. */
const SWIPE_CONFIG = { velocityThreshold: 0.3, directionalOffsetThreshold: 80, gestureIsClickThreshold: 20 };

type Gesture = PanResponderGestureState;

const { abs } = Math;

/** Decides what a touch on the bar means. */
export const NavbarGestureChecks = {
  isValidSwipe: (velocity: number, across: number) =>
    abs(velocity) > SWIPE_CONFIG.velocityThreshold && abs(across) < SWIPE_CONFIG.directionalOffsetThreshold,
  /** A swipe from the left edge to the right goes back. */
  isValidLeftSwipe: ({ vx, dy, dx, x0 }: Pick<Gesture, 'vx' | 'dy' | 'dx' | 'x0'>) =>
    NavbarGestureChecks.isValidSwipe(vx, dy) && x0 < PAN_RESPONDER_AREA_WIDTH && dx > 0,
  gestureIsClick: ({ dx, dy }: Pick<Gesture, 'dx' | 'dy'>) =>
    abs(dx) < SWIPE_CONFIG.gestureIsClickThreshold && abs(dy) < SWIPE_CONFIG.gestureIsClickThreshold,
  /** If a single finger moves, it is a gesture and not a tap on the button below. */
  checkClick: (event: GestureResponderEvent, gesture: Gesture) =>
    event.nativeEvent.touches.length === 1 && !NavbarGestureChecks.gestureIsClick(gesture),
};

export function useEdgeSwipe(onSwipe: () => void) {
  const latest = useRef(onSwipe);
  latest.current = onSwipe;
  const [responder] = useState(() => {
    let x0 = 0;
    return PanResponder.create({
      // Taking a touch over cancels the press of a button. So only take those that go right from the left edge.
      onMoveShouldSetPanResponder: (event, gesture) => {
        x0 = gesture.moveX - gesture.dx; // the gesture's own `x0` is where it was taken over
        return NavbarGestureChecks.checkClick(event, gesture) && x0 < PAN_RESPONDER_AREA_WIDTH && gesture.dx > abs(gesture.dy);
      },
      onPanResponderRelease: (_event, gesture) => {
        if (NavbarGestureChecks.isValidLeftSwipe({ ...gesture, x0 })) latest.current();
      },
    });
  });
  return responder.panHandlers;
}
