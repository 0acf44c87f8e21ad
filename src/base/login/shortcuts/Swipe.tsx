/*
 * Wraps its children in a full-size view that compares where a touch began with where it ended,
 * and calls onSwipe if the finger went far enough in the wanted direction.
 */
import { type ReactNode, useRef } from 'react';
import { type GestureResponderEvent, View } from 'react-native';

interface Props {
  towards: 'left' | 'right';
  onSwipe(): void;
  children: ReactNode;
}

/** Minimum length of a swipe. */
const FAR = 100;

/** Detects horizontal swipes without taking touches away from its children. */
export function Swipe({ towards, onSwipe, children }: Props) {
  const start = useRef({ x: 0, y: 0 });
  const placeOf = ({ nativeEvent: { changedTouches } }: GestureResponderEvent) => {
    const [{ pageX: x, pageY: y }] = changedTouches;
    return { x, y };
  };

  function end(event: GestureResponderEvent) {
    const { x, y } = placeOf(event);
    // Mirrored for left, so that movement in the wanted direction is positive: from x 300 to 150
    // gives 150 for left.
    const moved = (x - start.current.x) * (towards === 'right' ? 1 : -1);
    // Sloping movements don't count: 150 across with 80 down fails, as 150 isn't more than 160.
    if (moved > FAR && moved > 2 * Math.abs(y - start.current.y)) onSwipe();
  }

  return (
    <View
      style={{ flex: 1 }}
      onTouchStart={(event) => {
        start.current = placeOf(event);
      }}
      onTouchEnd={end}
    >
      {children}
    </View>
  );
}
