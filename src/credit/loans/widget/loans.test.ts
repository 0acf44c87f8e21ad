/*
 * Checks when the offer of a new loan joins the customer's loans, first with fixed values, then
 * with an empty reply from the sandbox.
 */
import { expect, test } from 'vitest';
import { answer, startSandbox } from '@/sandbox';
import { cardsOf, type Loans, loadLoans, NEW_LOAN } from './loans';
import { findLoans } from './operations';

/**
 * One field is enough, because `cardsOf` passes loans on without reading them.
 */
const loan = { standing: undefined } as Loans['loans'][number];
// Only a limit of exactly 0 hides the offer, and only beside a loan.
test.each([
  ['none yet', [], 0, [NEW_LOAN]],
  ['a loan, and the bank offers more', [loan], 500, [loan, NEW_LOAN]],
  ['a loan without any limit left', [loan], 0, [loan]],
  ['a loan with an unknown limit', [loan], undefined, [loan, NEW_LOAN]],
])('%s', (_, loans, limit, cards) => {
  expect(cardsOf({ loans, limit })).toEqual(cards);
});

test('a new loan is also offered if the bank tells neither loans nor a limit', async () => {
  await startSandbox({ answers: [answer(findLoans, () => ({}))] }).logIn('marina');
  expect(cardsOf(await loadLoans())).toEqual([NEW_LOAN]);
});
