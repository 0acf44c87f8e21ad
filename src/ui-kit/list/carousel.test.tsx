import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { KovCarrossel } from '.';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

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
  while (scroller && !/scroll-snap-type/.test(scroller.getAttribute('style') ?? '')) scroller = scroller.parentElement;
  const scroll = (to: number) =>
    act(() => {
      Object.defineProperty(scroller, 'scrollLeft', { value: to, configurable: true });
      fireEvent.scroll(scroller as HTMLElement);
      vi.advanceTimersByTime(50);
    });
  scroll(scrollLeft - 100);
  scroll(scrollLeft);
  expect(onSnapToItem).not.toHaveBeenCalled();
  act(() => void vi.advanceTimersByTime(1000));
  expect(onSnapToItem.mock.calls).toEqual([[index]]);
});
