/*
 * Checks the arithmetic behind drawing part of a list: where rows start, and which span of rows is
 * drawn next.
 */
import { describe, expect, it } from 'vitest';
import { nextRows } from './nextRows';
import { createPlaces } from './places';

describe('the positions of rows', () => {
  it('are measured for rows that have been drawn, and estimated for others', () => {
    const places = createPlaces();
    places.measure(
      new Map([
        [0, 40],
        [1, 60],
      ]),
    );
    expect([0, 1, 2, 10].map(places.startOf)).toEqual([0, 40, 100, 500]);

    // First a row far down is measured, then one above it grows.
    places.measure(new Map([[10, 150]]));
    places.measure(new Map([[1, 80]]));
    // The estimate stays 50, the mean of the first two sizes. Row 10 starts at 120 + 8 × 50 = 520
    // only if growing row 1 discards the stored starts after it.
    expect([2, 10, 11, 12].map(places.startOf)).toEqual([120, 520, 670, 720]);
    expect([-5, 0, 119, 120, 669, 1e6].map((position) => places.rowAt(position, 20))).toEqual([0, 0, 1, 2, 10, 19]);
  });
});

describe('nextRows', () => {
  const count = 1000;
  it.each([
    ['adds one row after the visible ones', [0, 14], [0, 14], [0, 15]],
    ['keeps a few rows behind', [0, 18], [8, 22], [4, 23]],
    ['keeps a few rows ahead', [10, 30], [10, 24], [9, 28]],
    ['replaces all rows after a long jump', [0, 18], [500, 514], [499, 515]],
    ['ends with the list', [980, 999], [987, 1000], [983, 1000]],
  ])('%s', (_, drawn, shown, next) => {
    const span = ([first, end]: number[]) => ({ first, end });
    // In the long jump the spans don't overlap, so one row is added on each side of 500–514,
    // giving 499–515.
    expect(nextRows(span(drawn), span(shown), count, 1)).toEqual(span(next));
  });
});
