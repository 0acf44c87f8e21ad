/*
 * Expects the offer after the loans, and leaves it out only if there is a loan and the limit is
 * exactly 0.
 */
import { expect, test } from 'vitest';
import { cardsOf, type ListedLoan, NEW_LOAN } from './loans';

const loan = { numeroContratoOperacao: '1' } as ListedLoan;
test.each([
  ['none yet', [], 0, [NEW_LOAN]],
  ['a loan, and the bank offers more', [loan], 500, [loan, NEW_LOAN]],
  ['a loan without any limit left', [loan], 0, [loan]],
  ['a loan with an unknown limit', [loan], undefined, [loan, NEW_LOAN]],
])('%s', (_, loans, limit, cards) => {
  expect(cardsOf({ loans, limit })).toEqual(cards);
});
