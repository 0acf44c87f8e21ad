/*
 * Checks the calculations behind the charts with worked numbers: shares, axis ticks, percentages
 * and the choice of points. The last test renders a bar chart and presses a column, to check the
 * frame's labels and legend together.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { apportion } from '@/core/text/apportion';
import { writePercent } from '../amounts/writePercent';
import { shortPercent, spread, ticksFor } from './axis';
import { BarChart } from './BarChart';
import { sharesOf } from './shares';

test('shares with the same name are combined, empty ones left out, and the total is exactly 100', () => {
  const parts = [
    { name: 'A', value: 50 },
    { name: 'B', value: 100 },
    { name: 'A', value: 50 },
    { name: 'C', value: 100 },
    { name: 'D', value: -5 },
  ];
  // A adds up to 100, as much as B and C, and D is dropped for being negative. Three equal parts
  // of 1000 tenths can't be whole, so one gets 334 and the others 333.
  expect(sharesOf(parts).map(({ name, percent }) => [name, percent])).toEqual([
    ['A', 33.4],
    ['B', 33.3],
    ['C', 33.3],
  ]);
  // The exact parts are 700.7, 200.2 and 100.1. Rounded down they would miss one, which goes to
  // the first.
  expect(apportion(1001, [70, 20, 10])).toEqual([701, 200, 100]);
  expect(apportion(100, [0, 0])).toEqual([0, 0]);
  expect([writePercent(-0.001), writePercent(-1.5)]).toEqual(['0,00%', '-1,50%']);
});

// For -0.7 and 0.3 the range of 1 gives a rough step of 0.25, which is raised to 0.5. The ticks
// then run from -1 to 0.5. Without values the step is 1, and NaN is ignored.
test.each([
  [[], [0, 1]],
  [
    [3, 13.8],
    [0, 5, 10, 15],
  ],
  [
    [-0.7, 0.3],
    [-1, -0.5, 0, 0.5],
  ],
  [
    [-30, Number.NaN],
    [-30, -20, -10, 0],
  ],
])('an axis includes zero and all of %j', (values, ticks) => {
  expect(ticksFor(values)).toEqual(ticks);
});

test('a percentage has at most two decimals', () => {
  expect([12.345, 0.5].map(shortPercent)).toEqual(['12,35%', '0,5%']);
});

test('screen readers get only a few points of a long series, including both ends', () => {
  // A single point needs its own case in `spread`, which would otherwise divide zero by zero.
  expect([spread(361, 3), spread(1, 3), spread(0, 3)]).toEqual([[0, 180, 360], [0], []]);
});

test('each column reads its values, and the legend shows the pressed one', () => {
  const series = [
    { name: 'Entradas', values: [10, 20] },
    { name: 'Saídas', values: [5, 7] },
  ];
  render(<BarChart title="Meses" labels={['jan', 'fev']} series={series} write={(value) => `R$ ${value}`} />);
  // Before a press the legend shows the last label, "fev". January's values are then only in the
  // column's accessibility label, which a search by text doesn't find.
  expect(screen.queryByText('R$ 10')).toBeNull();
  fireEvent.click(screen.getByLabelText('jan: Entradas R$ 10, Saídas R$ 5'));
  expect(screen.getByText('R$ 10')).toBeTruthy();
});
