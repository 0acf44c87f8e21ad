/*
 * Checks that the carousel reports an item only once scrolling has come to rest, and that it keeps
 * its chosen item when the item width changes.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { KovCarrossel } from '.';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

// With items 300 wide, 620 / 300 is about 2.07, so index 2. Counted from the right of four items,
// that is 3 - 2 = 1. An offset of 9000 lies past the end and gives the last index, 3.
it.each([
  [false, 620, 2],
  [true, 620, 1],
  [false, 9000, 3],
])('reports the item at which it stops (starting from the right: %s)', (inverted, scrollLeft, index) => {
  const onSnapToItem = vi.fn();
  render(
    <KovCarrossel
      testID="cards"
      inverted={inverted}
      itemWidth={300}
      data={['a', 'b', 'c', 'd']}
      renderItem={({ item }) => <Text>{item}</Text>}
      onSnapToItem={onSnapToItem}
    />,
  );
  let scroller: HTMLElement | null = screen.getByText('a');
  // Climbs from an item's text to the element that carries the snap style, because that one
  // receives the scroll events.
  while (scroller && !/scroll-snap-type/.test(scroller.getAttribute('style') ?? '')) scroller = scroller.parentElement;
  const scroll = (to: number) =>
    act(() => {
      // fireEvent.scroll only dispatches the event, so the offset has to be set beforehand.
      Object.defineProperty(scroller, 'scrollLeft', { value: to, configurable: true });
      fireEvent.scroll(scroller as HTMLElement);
      vi.advanceTimersByTime(50);
    });
  scroll(scrollLeft - 100);
  scroll(scrollLeft);
  // Only 50 ms have passed since the last event, which doesn't count as a stop yet.
  expect(onSnapToItem).not.toHaveBeenCalled();
  act(() => void vi.advanceTimersByTime(1000));
  expect(onSnapToItem.mock.calls).toEqual([[index]]);
});

it('a list that can stop between two items still shows the last chosen one when the phone is turned', () => {
  const list = createRef<{ snapToItem(index: number): void }>();
  const draw = (itemWidth: number) => (
    <KovCarrossel
      reference={(given) => {
        list.current = given;
      }}
      enableSnap={false}
      activeSlideAlignment="start"
      firstItem={1}
      itemWidth={itemWidth}
      data={['a', 'b', 'c', 'd']}
      renderItem={({ item }) => <Text>{item}</Text>}
    />
  );
  const { rerender } = render(draw(300));
  // Spying starts after the first render, so only the jump and the new width are recorded.
  const scroll = vi.spyOn(Element.prototype, 'scroll');
  act(() => list.current?.snapToItem(3));
  rerender(draw(500));
  // Item 3 starts at 3 × 300 = 900, and after the turn at 3 × 500 = 1500.
  expect(scroll.mock.calls.map(([to]) => (to as ScrollToOptions).left)).toEqual([900, 1500]);
});
