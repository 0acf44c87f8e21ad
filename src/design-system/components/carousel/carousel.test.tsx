/*
 * Checks the style that Carousel gives its slides, and the order in which SnapList reports items
 * when a new move begins shortly after the last scroll event.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { View } from 'react-native';
import { expect, it, vi } from 'vitest';
import { Carousel } from '.';
import { SnapList, type SnapListHandle } from './SnapList';

it("a Carousel sets each slide's place and width and keeps the rest of its style", () => {
  // The width of 7 has to give way to the 115 of the carousel, while the height of 50 has to stay.
  const draw = () => <View style={{ height: 50, width: 7 }} />;
  render(<Carousel data={['a', 'b', 'c']} itemWidth={115} renderItem={draw} />);
  for (const index of [0, 1, 2]) {
    const slide = screen.getByTestId(`CAROUSEL_ITEM_CHILD_${index}`);
    expect(screen.getByTestId(`CAROUSEL_ITEM_${index}`).contains(slide)).toBe(true);
    expect([slide.style.width, slide.style.height]).toEqual(['115px', '50px']);
  }
});

it('a list that moves on just before it has come to rest does not go back to the former item', () => {
  vi.useFakeTimers();
  const list = createRef<SnapListHandle>();
  const onSnap = vi.fn();
  render(<SnapList ref={list} testID="list" data={[0, 1, 2]} itemWidth={100} onSnap={onSnap} renderItem={() => <View />} />);
  const scroller = screen.getByTestId('list');
  scroller.scroll = () => {}; // real lists only start to move some time later
  // Sets the position by hand, since scroll does nothing here, and sends two events 20 ms apart,
  // as a moving list would.
  const scrollTo = (x: number) => {
    Object.defineProperty(scroller, 'scrollLeft', { value: x, configurable: true });
    fireEvent.scroll(scroller);
    vi.advanceTimersByTime(20);
    fireEvent.scroll(scroller);
  };
  list.current?.snapToItem(1);
  scrollTo(100);
  vi.advanceTimersByTime(70);
  // The list is still at 100 here. If it were taken as at rest now, item 1 would be reported again
  // after item 2.
  list.current?.snapToItem(2);
  vi.advanceTimersByTime(20);
  scrollTo(200);
  vi.advanceTimersByTime(1000);
  vi.useRealTimers();
  // snapToItem reports both items at once. Stopping at 200 adds no call, because 200 / 100 is item
  // 2, which is already current.
  expect(onSnap.mock.calls).toEqual([[1], [2]]);
});
