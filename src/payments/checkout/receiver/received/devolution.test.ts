/*
 * Lists refund amounts with their bounds and the expected problem. The second row exceeds both
 * bounds and expects the balance to be named; rows without own have the limit alone.
 */
import { expect, test } from 'vitest';
import { Money } from '@/core/text';
import { devolutionProblem } from './devolution';

const fifty = Money.cents(50);

test.each([
  [50, { own: fifty, refundable: fifty }, undefined],
  [50.01, { own: fifty, refundable: Money.cents(1) }, 'above balance'],
  [50.01, { own: Money.cents(90), refundable: fifty }, 'above limit'],
  [1, { refundable: fifty }, undefined],
  [50.01, { refundable: fifty }, 'above limit'],
])('refunding R$ %d of %j: %s', (reais, bounds, problem) => {
  expect(devolutionProblem(Money.cents(reais), bounds)).toBe(problem);
});
