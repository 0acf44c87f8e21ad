/*
 * Checks which dates a month is requested with, and how the months on offer are chosen and
 * labelled.
 */
import { expect, test } from 'vitest';
import { monthLabel, opcoesMeses, periodOfMonth } from './months';

// Past months run to their last day. The current one runs to the day after today, but never beyond
// the month's end.
test.each([
  ['2024-02', '2026-07-10', '20240201', '20240229'],
  ['2026-06', '2026-07-10', '20260601', '20260630'],
  ['2026-07', '2026-07-10', '20260701', '20260711'],
  ['2026-07', '2026-07-31', '20260701', '20260731'],
])('%s, on %s at the branch, is requested from %s to %s', (month, today, dataInicio, dataFim) => {
  expect(periodOfMonth(month, Number(new Date(`${today}T15:00`)))).toEqual({ dataInicio, dataFim });
});

test('a year of months ends with the current one, and only other years are mentioned', () => {
  const months = opcoesMeses(Number(new Date('2026-03-05T15:00')));
  expect([months.length, months[0], months[11]]).toEqual([12, '2025-04', '2026-03']);
  // Index 8 is December 2025 and index 9 January 2026.
  expect(months.slice(8, 10).map((month) => monthLabel(month, 'en-US', months[11]))).toEqual(['DEC/25', 'JAN']);
});
