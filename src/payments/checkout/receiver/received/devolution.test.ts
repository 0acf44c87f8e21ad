import { expect, test } from 'vitest';
import { devolutionProblem } from './devolution';

test.each([
  ['R$ 50,00', { balance: 5000, refundable: 5000 }, undefined],
  ['R$ 50,01', { balance: 5000, refundable: 100 }, 'above balance'],
  ['R$ 50,01', { balance: 9000, refundable: 5000 }, 'above limit'],
  ['R$ 0,00', { balance: 9000, refundable: 5000 }, 'unreadable'],
  ['', { balance: 9000, refundable: 5000 }, 'unreadable'],
  ['R$ 1,00', { refundable: 5000 }, 'unreadable'],
])('giving back %j of %j: %s', (typed, bounds, problem) => {
  expect(devolutionProblem(typed, bounds)).toBe(problem);
});
