import { useRef, useState } from 'react';
import { Animated, PanResponder, type PanResponderGestureState, Platform } from 'react-native';
import { animate } from '../motion';

interface Release {
  /** True if the drag was long or fast enough to remove the element. */
  leaves: boolean;
  /** Offset to which the element moves when it leaves. */
  to: number;
  onStart?(): void;
  onEnd?(): void;
  duration?: number;
}

/** Call it at the end of a drag. The element either leaves or springs back. */
export function releaseDrag(offset: Animated.Value, { leaves, to, onStart, onEnd, duration = 500 }: Release) {
  if (!leaves) {
    Animated.spring(offset, { toValue: 0, bounciness: 10, useNativeDriver: Platform.OS !== 'web' }).start();
    return;
  }
  onStart?.();
  animate(offset, to, onEnd, duration);
}

/** Style for elements that can be dragged. Otherwise a browser would select text or scroll the page. */
export const draggable = { userSelect: 'none', touchAction: 'none' } as object;

/** For elements that only move sideways: the page can still be scrolled up and down. */
export const draggableSideways = { userSelect: 'none', touchAction: 'pan-y' } as object;

/** In browsers, the end of a drag with the mouse also triggers a click, which has to be ignored. */
function swallowClick() {
  if (Platform.OS !== 'web') return;
  const swallow = (event: Event) => event.stopPropagation();
  addEventListener('click', swallow, { capture: true });
  setTimeout(() => removeEventListener('click', swallow, { capture: true }));
}

type OnRelease = (offset: Animated.Value, gesture: PanResponderGestureState) => void;

/** Lets an element follow the finger along one axis. `follow` converts the distance of the finger into the element's offset. */
export function useDrag(axis: 'x' | 'y', onRelease: OnRelease, follow = (moved: number) => moved) {
  const [offset] = useState(() => new Animated.Value(0));
  const latest = useRef({ onRelease, follow });
  latest.current = { onRelease, follow };
  const [responder] = useState(() => {
    const along = axis === 'x' ? 'dx' : 'dy';
    const across = axis === 'x' ? 'dy' : 'dx';
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_event, gesture) =>
        Math.abs(gesture[along]) > 6 && Math.abs(gesture[along]) > Math.abs(gesture[across]),
      onPanResponderMove: (_event, gesture) => offset.setValue(latest.current.follow(gesture[along])),
      onPanResponderRelease(_event, gesture) {
        swallowClick();
        latest.current.onRelease(offset, gesture);
      },
      // The phone cancels the drag when a list inside the element begins to scroll. Then it counts as if the finger hadn't moved.
      onPanResponderTerminate: (_event, gesture) => latest.current.onRelease(offset, { ...gesture, dx: 0, dy: 0, vx: 0, vy: 0 }),
      onPanResponderTerminationRequest: () => false,
    });
  });
  return { offset, panHandlers: responder.panHandlers };
}
