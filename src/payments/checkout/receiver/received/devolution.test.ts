import { expect, test } from 'vitest';
import { devolutionProblem } from './devolution';

test.each([
  [5000, { balance: 5000, refundable: 5000 }, undefined],
  [5001, { balance: 5000, refundable: 100 }, 'above balance'],
  [5001, { balance: 9000, refundable: 5000 }, 'above limit'],
  [100, { refundable: 5000 }, undefined],
  [5001, { refundable: 5000 }, 'above limit'],
])('refunding %j cents of %j: %s', (amount, bounds, problem) => {
  expect(devolutionProblem(amount, bounds)).toBe(problem);
});
