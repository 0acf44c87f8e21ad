/*
 * Renders the chart components and checks what a user or a screen reader gets from them: the text
 * and label of amounts, the percentage of progress bars, the order of overlapping bars and the
 * number of circles in a pie chart.
 */
import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { KovBalance, KovBar, KovHorizontalBar, KovLimitBar, KovPieChart, KovProgressBar } from '.';

it.each([
  ['1.234,56', true, 'R$ 1.234,56'],
  ['R$ 1.234,56', true, 'R$ 1.234,56'],
  ['- 1.234,56 D', true, '− R$ 1.234,56 D'],
  ['1.234,56', false, '1.234,56'],
  ['••••', true, 'R$ ••••'],
  [1234.5, true, 'R$ 1.234,50'],
  [-0.05, true, '− R$ 0,05'],
])('the amount %j (with its sign: %s) is shown as "%s"', (amount, showDollar, text) => {
  const { container } = render(<KovBalance showDollar={showDollar}>{amount}</KovBalance>);
  expect(container.textContent).toBe(text);
  // Dots that hide an amount are expected as the word "oculto" in the label, although they stay
  // visible as dots.
  expect(screen.getByLabelText(text.replace('••••', 'oculto'))).toBeTruthy();
});

// 0 of 0 is not a number and counts as 0, while 5 of 0 is infinite and stops at 100.
it.each([
  [3, 12, 25],
  [15, 12, 100],
  [-1, 12, 0],
  [0, 0, 0],
  [5, 0, 100],
])('%i of %i fills %i %% of a bar', (value, maxValue, share) => {
  render(<KovProgressBar value={value} maxValue={maxValue} />);
  expect(screen.getByRole('progressbar').getAttribute('aria-valuenow')).toBe(String(share));
});

it('a limit bar shows how much of the limit is used', () => {
  render(<KovLimitBar usedValue={250} availableValue={750} />);
  expect(screen.getByRole('progressbar').getAttribute('aria-valuenow')).toBe('25');
});

it('a horizontal bar draws the shorter of two overlapping bars in front', () => {
  const { container } = render(
    <KovHorizontalBar>
      <KovBar color="red" percentage={40} />
      <KovBar color="blue" percentage={100} />
    </KovHorizontalBar>,
  );
  // The container's first child is the outer box. Its only child is the bar, whose children are
  // the layers.
  const layers = [...(container.firstElementChild?.firstElementChild?.children ?? [])] as HTMLElement[];
  // 40 and 100 add up to more than 100, so the bars overlap. Each level is 100 minus the length,
  // which puts the shorter bar at 60 above the longer one at 0.
  expect(layers.map((layer) => Number(getComputedStyle(layer).zIndex))).toEqual([60, 0]);
});

it('a chart without values is empty, and one with shares adds them up', () => {
  const { container, rerender } = render(<KovPieChart showInnerTotal data={[{ value: 0 }]} />);
  // This one circle is the empty ring, not a slice for the value 0. Below, each of the two values
  // has a circle of its own.
  expect(container.querySelectorAll('circle')).toHaveLength(1);
  rerender(<KovPieChart showInnerTotal showCurrencySymbol data={[{ value: 10 }, { value: 20.5 }]} />);
  expect(container.querySelectorAll('circle')).toHaveLength(2);
  expect(screen.getByText('R$ 30,50')).toBeTruthy();
});
