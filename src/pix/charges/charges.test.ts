/*
 * Checks the rules for late payment of a charge and the bounds for giving money back. Both are
 * plain functions, so the tests need neither a screen nor the bank.
 */
import { expect, it, test } from 'vitest';
import type { DueDate } from './charge';
import { devolutionProblem } from './devolution';
import { dueDateProblem, payableLate } from './wizard/due-date';

const due: DueDate = {
  expirationDate: '31/01/2027',
  terminationDate: null,
  canPayAfterExpiration: false,
  taxValue: 0,
  fineValue: 0,
};

it('lets a charge be paid late only after its due date', () => {
  const late = payableLate(due, true);
  // The proposed last day is the day after the due date, here across the end of a month.
  expect(late).toMatchObject({ terminationDate: '01/02/2027', canPayAfterExpiration: true });
  expect(dueDateProblem(late)).toBeUndefined();
  // Paying late until the due date itself makes no sense, so equal dates are refused.
  expect(dueDateProblem({ ...late, terminationDate: due.expirationDate })).toContain('maior que a data de expiração');
  expect(dueDateProblem(payableLate(late, false))).toBeUndefined();
});

// Bounds are in cents and inclusive: 5000 of 5000 passes, 5001 doesn't. In the second row both
// bounds are exceeded and the balance is reported, so it takes precedence. Zero, an empty text and
// an unknown balance all count as unreadable.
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
