import { useRef, useState } from 'react';
import { Animated, PanResponder, type PanResponderGestureState, Platform } from 'react-native';
import { animate } from '../motion';

interface Release {
  /** The drag went far or fast enough. */
  leaves: boolean;
  /** Where the thing goes when it leaves. */
  to: number;
  onStart?(): void;
  onEnd?(): void;
  duration?: number;
}

/** The finger lets go: what was dragged leaves, or springs back to its place. */
export function releaseDrag(offset: Animated.Value, { leaves, to, onStart, onEnd, duration = 500 }: Release) {
  if (!leaves) {
    Animated.spring(offset, { toValue: 0, bounciness: 10, useNativeDriver: Platform.OS !== 'web' }).start();
    return;
  }
  onStart?.();
  animate(offset, to, onEnd, duration);
}

/** For the style of what is dragged: a browser would select its text or scroll the page. */
export const draggable = { userSelect: 'none', touchAction: 'none' } as object;

/** The same for what is dragged sideways only: the page still scrolls up and down under the finger. */
export const draggableSideways = { userSelect: 'none', touchAction: 'pan-y' } as object;

/** In a browser a mouse that lets go of what it has dragged also clicks on it, at once. */
function swallowClick() {
  if (Platform.OS !== 'web') return;
  const swallow = (event: Event) => event.stopPropagation();
  addEventListener('click', swallow, { capture: true });
  setTimeout(() => removeEventListener('click', swallow, { capture: true }));
}

type OnRelease = (offset: Animated.Value, gesture: PanResponderGestureState) => void;

/** Lets something follow the finger along one axis. `follow` says where it stands after a move of so many points. */
export function useDrag(axis: 'x' | 'y', onRelease: OnRelease, follow = (moved: number) => moved) {
  const [offset] = useState(() => new Animated.Value(0));
  const latest = useRef({ onRelease, follow });
  latest.current = { onRelease, follow };
  const [responder] = useState(() => {
    const along = axis === 'x' ? 'dx' : 'dy';
    const across = axis === 'x' ? 'dy' : 'dx';
    function release(_event: unknown, gesture: PanResponderGestureState) {
      swallowClick();
      latest.current.onRelease(offset, gesture);
    }
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_event, gesture) =>
        Math.abs(gesture[along]) > 6 && Math.abs(gesture[along]) > Math.abs(gesture[across]),
      onPanResponderMove: (_event, gesture) => offset.setValue(latest.current.follow(gesture[along])),
      onPanResponderRelease: release,
      onPanResponderTerminate: release,
      onPanResponderTerminationRequest: () => false,
    });
  });
  return { offset, panHandlers: responder.panHandlers };
}
