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
  /** How far the row opens to the left, as a negative number. With 0 it stays closed. */
  left: number;
  /** A tap on the open row closes it. */
  closeOnPress?: boolean;
  /** Opens the row a little for a moment, so that customers discover its actions. */
  preview?: boolean;
  /** Called with null when the row unmounts. */
  onHandle(handle: SwipeRowHandle | null): void;
  onOpen?(handle: SwipeRowHandle): void;
  hidden: ReactNode;
  children: ReactNode;
}

/** A row that can be swiped to show its actions. While it is closed, the actions can't be reached. */
export function SwipeRow({ left, closeOnPress = true, preview, onHandle, onOpen, hidden, children }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const place = useRef(0);

  const { offset, panHandlers } = useDrag('x', (_moved, { dx }) => slide(follow(dx) < left / 2 ? left : 0), follow);
  function follow(moved: number) {
    return Math.max(left, Math.min(0, place.current + moved));
  }
  function slide(to: number) {
    place.current = to;
    setIsOpen(to !== 0);
    if (to !== 0) onOpen?.(handle.current);
    animate(offset, to);
  }
  const uncover = useRef(() => {});
  uncover.current = () => slide(left);
  const handle = useRef<SwipeRowHandle>({
    openRow: () => uncover.current(),
    closeRow: () => place.current !== 0 && slide(0),
  });

  useEffect(() => {
    onHandle(handle.current);
    return () => onHandle(null);
  }, []);
  // The row may be open further than the new limit allows.
  useEffect(() => {
    if (place.current < left) slide(0);
  }, [left]);
  useEffect(() => {
    if (preview) animate(offset, left / 2, () => animate(offset, 0, undefined, 400), 400);
  }, [preview, offset, left]);

  return (
    <View
      // Arrow keys open and close the row.
      {...({
        onKeyDown({ key }: KeyboardEvent) {
          if (key === 'ArrowLeft') slide(isOpen ? 0 : left);
          if (key === 'ArrowRight') slide(0);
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
        {!isOpen && left !== 0 && AccessibilityUtil.isScreenReaderEnabled() && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Mostrar opções"
            style={styles.opener}
            onPress={() => slide(left)}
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
