import { render, screen } from '@testing-library/react';
import { View } from 'react-native';
import { expect, it } from 'vitest';
import { Carousel } from '.';

it("a Carousel sets each slide's place and width and keeps the rest of its style", () => {
  const draw = () => <View style={{ height: 50, width: 7 }} />;
  render(<Carousel data={['a', 'b', 'c']} itemWidth={115} renderItem={draw} />);
  for (const index of [0, 1, 2]) {
    const slide = screen.getByTestId(`CAROUSEL_ITEM_CHILD_${index}`);
    expect(screen.getByTestId(`CAROUSEL_ITEM_${index}`).contains(slide)).toBe(true);
    expect([slide.style.width, slide.style.height]).toEqual(['115px', '50px']);
  }
});
