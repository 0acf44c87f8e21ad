/*
 * Checks which amounts and due dates are read from 44-digit bar codes, and that a due date
 * survives being encoded and read back.
 */
import { expect, it } from 'vitest';
import { amountOfBill, dueDateOfBill, dueFactor } from './slip-code';

it.each([
  ['99998131300001234560000002718281828459045217', 123_456],
  [`99999${'0'.repeat(39)}`, 0],
  ['83620000001879000420261210314159265358979323', 18_790],
  ['85800000004120500072026121016180339887498948', 41_205],
])('%s costs %i cents', (bars, amount) => {
  expect(amountOfBill(bars)).toBe(amount);
});

it('a slip that has no due date tells none', () => {
  expect(dueDateOfBill(`99999${'0'.repeat(39)}`, new Date())).toBeUndefined();
});

// After 9999 the count wraps, so day 10,000 is written as 1000. Read in June 2025, 1000 gets one
// round of 9000 days added, 9999 none.
it.each([
  [new Date(2025, 1, 21), '9999'],
  [new Date(2025, 1, 22), '1000'],
  [new Date(2026, 0, 1), '1313'],
])('%s is day number %s, and converts back', (due, factor) => {
  expect(dueFactor(due)).toBe(factor);
  expect(dueDateOfBill(`99990${factor}${'0'.repeat(35)}`, new Date(2025, 5, 1))).toEqual(due);
});
