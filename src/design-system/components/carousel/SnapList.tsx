import { type ReactNode, type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  View,
} from 'react-native';
import { a11y, type Box } from '../../box';
import { getWindowWidth } from '../../theme';
import { useAutoplay } from './useAutoplay';
import { useRest } from './useRest';

export interface SnapListHandle {
  snapToItem(index: number, animated?: boolean): void;
}

interface SnapListProps<T = any> extends Omit<Box, 'children'> {
  data: readonly T[];
  renderItem(slide: { item: T; index: number }): ReactNode;
  /** Distance from the start of one item to the start of the next. */
  itemWidth: number;
  firstItem?: number;
  /** If false, the list can stop between two items. */
  snaps?: boolean;
  /** Position of the current item on the screen. */
  alignment?: 'start' | 'center' | 'end';
  /** Starts at the right end. */
  inverted?: boolean;
  /** Space in front of the first item. The last item then ends at the edge, regardless of `alignment`. */
  margin?: number;
  autoplay?: boolean;
  /** Scale of all items except the current one. */
  inactiveScale?: number;
  /** Receives the scroll position, for dots below the list. */
  scrollX?: Animated.Value;
  /** Called when the list stops at a different item, or as soon as `snapToItem` moves it to one. */
  onSnap?(index: number): void;
  ref?: Ref<SnapListHandle>;
}

const aligned = { start: 0, center: 0.5, end: 1 };

/** A list that scrolls sideways and stops at its items. The carousels of both kits use it. */
export function SnapList<T>(props: SnapListProps<T>) {
  const { data, renderItem, itemWidth, firstItem = 0, snaps = true, alignment = 'start', inverted, inactiveScale = 1 } = props;
  const { margin, autoplay = false, scrollX, onSnap, style, ref } = props;
  const [width, setWidth] = useState(getWindowWidth);
  const scroller = useRef<ScrollView>(null);
  const current = useRef(firstItem);
  const offset = useRef(0);

  const last = data.length - 1;
  /** Converts an item's index into its position from the left, and back. They only differ if the list is inverted. */
  const turn = (index: number) => Math.max(0, Math.min(last, inverted ? last - index : index));
  const room = Math.max(0, width - itemWidth);
  const before = room * aligned[alignment];
  const offsetOf = (index: number) => turn(index) * itemWidth - (snaps ? 0 : before);

  const [ownX] = useState(() => new Animated.Value(0));
  const followed = scrollX ?? ownX;
  const isFollowed = scrollX !== undefined || inactiveScale !== 1;

  function arriveAt(index: number) {
    if (index === current.current) return;
    current.current = index;
    if (snaps) onSnap?.(index);
  }

  function snapToItem(index: number, animated = true) {
    const x = Math.max(0, offsetOf(index));
    if (animated) {
      // Not only when it stops: customers may press "next" or "back" again while the list still moves.
      arriveAt(Math.max(0, Math.min(last, index)));
      rest.started();
    } else {
      followed.setValue(x); // phones send no scroll event if the list is already there
      if (x === 0 && offset.current === 0) return; // scrolling would make the browser lay out the whole page, so skip it if nothing moves
      offset.current = x;
    }
    scroller.current?.scrollTo({ x, animated });
  }
  useImperativeHandle(ref, () => ({ snapToItem }));
  // Keep the current item in place when the width changes or items are added in front of it.
  useLayoutEffect(() => snapToItem(current.current, false), [width, itemWidth, inverted && last]);

  // A list that can stop anywhere has no current item after a swipe. The last one that `snapToItem` has shown remains.
  const rest = useRest((offset) => snaps && arriveAt(turn(Math.round(offset / itemWidth))));
  const isAtEnd = () =>
    margin === undefined ? current.current >= last : offset.current >= margin + data.length * itemWidth - width - 1;
  const play = useAutoplay(autoplay && last > 0, () => snapToItem(isAtEnd() ? 0 : current.current + 1));

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    offset.current = nativeEvent.contentOffset.x;
    if (isFollowed) followed.setValue(offset.current);
    rest.moved(offset.current);
  }

  const scaleAt = (place: number) =>
    followed.interpolate({
      inputRange: [place - 1, place, place + 1].map((each) => each * itemWidth),
      outputRange: [inactiveScale, 1, inactiveScale],
      extrapolate: 'clamp',
    });
  // Animated views are slower, so use them only if items change their size.
  const Slide = inactiveScale === 1 ? View : Animated.View;
  const items = data.map((item, index) => (
    <Slide
      key={index}
      style={[
        { width: itemWidth },
        snaps && ({ scrollSnapAlign: alignment, scrollSnapStop: 'always' } as object),
        inactiveScale !== 1 && { transform: [{ scale: scaleAt(turn(index)) }] },
      ]}
    >
      {renderItem({ item, index })}
    </Slide>
  ));

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      {...a11y(props)}
      {...play}
      ref={scroller}
      horizontal
      focusable // so that it can be scrolled by keyboard
      showsHorizontalScrollIndicator={false}
      contentOffset={{ x: Math.max(0, offsetOf(firstItem)), y: 0 }}
      {...(snaps && onPhone(itemWidth))}
      scrollEventThrottle={16}
      onScroll={follow}
      onScrollBeginDrag={rest.held}
      onScrollEndDrag={rest.released}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[{ flexGrow: 0 }, snaps && inBrowser, margin !== undefined && ({ scrollPaddingLeft: margin } as object), style]}
      contentContainerStyle={
        margin !== undefined ? { paddingLeft: margin } : snaps && { paddingLeft: before, paddingRight: room - before }
      }
    >
      {inverted ? items.reverse() : items}
    </ScrollView>
  );
}

const onPhone = (itemWidth: number): ScrollViewProps => ({
  snapToInterval: itemWidth,
  decelerationRate: 'fast',
  disableIntervalMomentum: true,
});
const inBrowser = { scrollSnapType: 'x mandatory' } as object;
