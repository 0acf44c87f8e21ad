import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { AccessibilityUtil } from '@/core/device';
import { animate } from '@/design-system/motion';
import { draggableSideways, useDrag } from '@/design-system/overlay/drag';

export interface SwipeRowHandle {
  /** An alternative to swiping. */
  openRow(): void;
  closeRow(): void;
}

interface Props {
  /** How far the row opens to the left (negative) and to the right. 0 prevents that direction. */
  left: number;
  right: number;
  /** A tap on the open row closes it. */
  closeOnPress: boolean;
  /** Opens the row a little for a moment, so that customers discover its actions. */
  preview: boolean;
  /** Called with null when the row unmounts. */
  onHandle(handle: SwipeRowHandle | null): void;
  onOpen(handle: SwipeRowHandle): void;
  hidden: ReactNode;
  children: ReactNode;
}

/** A row that can be swiped to show its actions. While it is closed, the actions can't be reached. */
export function SwipeRow({ left, right, closeOnPress, preview, onHandle, onOpen, hidden, children }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const place = useRef(0);

  const { offset, panHandlers } = useDrag(
    'x',
    (_moved, { dx }) => {
      const released = follow(dx);
      const end = released < 0 ? left : right;
      slide(Math.abs(released) > Math.abs(end) / 2 ? end : 0);
    },
    follow,
  );
  function follow(moved: number) {
    return Math.max(left, Math.min(right, place.current + moved));
  }
  function slide(to: number) {
    place.current = to;
    setIsOpen(to !== 0);
    if (to !== 0) onOpen(handle.current);
    animate(offset, to);
  }
  const uncover = useRef(() => {});
  uncover.current = () => slide(left || right);
  const handle = useRef<SwipeRowHandle>({
    openRow: () => uncover.current(),
    closeRow: () => place.current !== 0 && slide(0),
  });

  useEffect(() => {
    onHandle(handle.current);
    return () => onHandle(null);
  }, []);
  // The row may be open further than the new limits allow.
  useEffect(() => {
    if (place.current < left || place.current > right) slide(0);
  }, [left, right]);
  useEffect(() => {
    if (preview) animate(offset, (left || right) / 2, () => animate(offset, 0, undefined, 400), 400);
  }, [preview, offset, left, right]);

  return (
    <View
      // Arrow keys open and close the row.
      {...({
        onKeyDown({ key }: KeyboardEvent) {
          if (key === 'ArrowLeft') slide(isOpen ? 0 : left);
          if (key === 'ArrowRight') slide(isOpen ? 0 : right);
        },
      } as object)}
      style={styles.row}
    >
      <View
        pointerEvents={isOpen ? 'auto' : 'none'}
        importantForAccessibility={isOpen ? 'auto' : 'no-hide-descendants'}
        accessibilityElementsHidden={!isOpen}
        {...({ inert: !isOpen } as object)}
        style={styles.hidden}
      >
        {hidden}
      </View>
      <Animated.View {...panHandlers} style={[draggableSideways, { transform: [{ translateX: offset }] }]}>
        {children}
        {isOpen && closeOnPress && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Fechar opções"
            style={styles.cover}
            onPress={() => slide(0)}
          />
        )}
        {/* The phone's screen reader keeps all swipes for itself. */}
        {!isOpen && (left || right) !== 0 && AccessibilityUtil.isScreenReaderEnabled() && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Mostrar opções"
            style={styles.opener}
            onPress={() => slide(left || right)}
          />
        )}
      </Animated.View>
    </View>
  );
}

const cover = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;
const styles = StyleSheet.create({
  row: { overflow: 'hidden' },
  hidden: cover,
  cover,
  opener: { position: 'absolute', top: 0, right: 0, bottom: 0, width: 44 },
});
