import { useState } from 'react';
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

/** Lets something follow the finger along one axis. */
export function useDrag(axis: 'x' | 'y', onRelease: (offset: Animated.Value, gesture: PanResponderGestureState) => void) {
  const [offset] = useState(() => new Animated.Value(0));
  const [responder] = useState(() => {
    const along = axis === 'x' ? 'dx' : 'dy';
    const across = axis === 'x' ? 'dy' : 'dx';
    const release = (_event: unknown, gesture: PanResponderGestureState) => onRelease(offset, gesture);
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_event, gesture) =>
        Math.abs(gesture[along]) > 6 && Math.abs(gesture[along]) > Math.abs(gesture[across]),
      onPanResponderMove: (_event, gesture) => offset.setValue(gesture[along]),
      onPanResponderRelease: release,
      onPanResponderTerminate: release,
      onPanResponderTerminationRequest: () => false,
    });
  });
  return { offset, panHandlers: responder.panHandlers };
}
