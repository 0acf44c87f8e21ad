import { Fragment, type ReactNode, type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { type FlatListProps, ScrollView, StyleSheet, View } from 'react-native';
import { RefreshControl } from '../components/screen/RefreshControl';
import { directionOf } from './directions';
import { drawPart } from './drawPart';
import { Rows, type RowsHandle } from './Rows';
import type { Target } from './useNearRows';

interface ListFrameProps extends Omit<FlatListProps<any>, 'data' | 'renderItem' | 'keyExtractor'> {
  count: number;
  drawRow(row: number): ReactNode;
  keyOf(row: number): string;
  stickyRows?: number[];
  /** Adds the methods with which the list's owner can scroll to a row. */
  methods(scrollTo: (target: Target) => void): object;
  ref?: Ref<any>;
}

/** The scrolling frame of a list in browsers, with header, footer and the text for an empty list. */
export function ListFrame({ count, drawRow, keyOf, stickyRows, methods, horizontal, inverted, ref, ...props }: ListFrameProps) {
  const { ListHeaderComponent, ListFooterComponent, ListEmptyComponent, refreshControl, onRefresh, refreshing } = props;
  const { onEndReached, onEndReachedThreshold, initialScrollIndex } = props;
  const frame = useRef<any>(null);
  const rows = useRef<RowsHandle>(null);
  const reachedWith = useRef(0);
  const direction = directionOf(horizontal, inverted);
  // An inverted list begins at its end.
  const reversed = inverted && ({ flexDirection: horizontal ? 'row-reverse' : 'column-reverse' } as const);
  const { gap, rowGap = gap, columnGap = gap } = StyleSheet.flatten(props.contentContainerStyle) ?? {};

  // The DOM element itself is the ref, so that callers can also measure it or scroll to its end. The list's own methods are added
  // to it.
  useImperativeHandle(ref, () => frame.current, []);
  useLayoutEffect(() => {
    Object.assign(
      frame.current,
      methods((target) => rows.current?.scrollTo(target)),
      {
        scrollToOffset: ({ offset, animated }: { offset: number; animated?: boolean }) =>
          frame.current.scrollTo({ [horizontal ? 'x' : 'y']: offset, animated }),
      },
    );
  });

  function look(screensLeft: number) {
    const isNear = screensLeft <= (onEndReachedThreshold ?? 2);
    if (isNear && reachedWith.current !== count) onEndReached?.({ distanceFromEnd: screensLeft });
    reachedWith.current = isNear ? count : 0;
  }

  const parts = [
    ListHeaderComponent && (
      <View key="header" style={props.ListHeaderComponentStyle}>
        {drawPart(ListHeaderComponent)}
      </View>
    ),
    count === 0 ? (
      <Fragment key="empty">{drawPart(ListEmptyComponent)}</Fragment>
    ) : (
      <Rows
        key="rows"
        ref={rows}
        count={count}
        drawRow={drawRow}
        keyOf={keyOf}
        sticky={stickyRows}
        direction={direction}
        frame={frame}
        gap={(horizontal ? columnGap : rowGap) as number}
        firstRow={initialScrollIndex ?? 0}
        onLook={look}
      />
    ),
    ListFooterComponent && (
      <View key="footer" style={props.ListFooterComponentStyle}>
        {drawPart(ListFooterComponent)}
      </View>
    ),
  ];

  return (
    <ScrollView
      focusable={props.scrollEnabled !== false} // so that it can be scrolled by keyboard
      scrollEventThrottle={1}
      {...props}
      ref={frame}
      horizontal={horizontal}
      refreshControl={
        refreshControl ?? (onRefresh ? <RefreshControl onRefresh={onRefresh} refreshing={!!refreshing} /> : undefined)
      }
      style={[reversed, props.style]}
    >
      {inverted ? parts.reverse() : parts}
    </ScrollView>
  );
}
