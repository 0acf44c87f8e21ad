/*
 * Checks the income tax withheld on redemptions, once through a running sandbox bank and once by
 * calling the band calculation directly with hand-written movements.
 */
import { expect, test } from 'vitest';
import { startSandbox } from '@/sandbox';
import { yieldOf } from './holdings';
import { taxBandsOf } from './income-tax';
import { findProduct } from './investment-products';

// The days held fall inside the bands that end after 180, 360 and 720 days, not on their edges.
test.each([
  ['a fund, after five months', '3010', 150, 22.5],
  ['a CDB, after seven months', '3002', 215, 20],
  ['a fund, after more than a year', '3010', 400, 17.5],
  ['a CDB, after more than two years', '3002', 760, 15],
  ['a fund of shares', '3030', 150, 15],
  ['a letter of credit', '5501', 150, 0],
])('a redemption arrives without the income tax on its yield: %s', (_, code, days, rate) => {
  const { bank } = startSandbox();
  const { lia } = bank.customers;
  const [account] = lia.accounts;
  const [product, amount] = [findProduct(code), 5_000_000];
  bank.move({ to: account, amount, description: 'Depósito' });
  const investment = bank.invest({ product, account, amount });
  bank.clock.advance(days);
  const earned = yieldOf(investment);
  bank.redeem({ product, account, amount: investment.balance });
  // Redeemed money can reach the account days after the redemption.
  bank.clock.advance(7);
  const arrived = account.entries.findLast(({ description }) => description === 'Resgate')?.amount ?? 0;
  // With no yield there would be no tax, and the next check would pass at any rate.
  expect(earned).toBeGreaterThan(0);
  expect(arrived).toBe(amount + earned - Math.round((earned * rate) / 100));
});

test('what was paid in first is redeemed first, and a cancelled redemption changes nothing', () => {
  const on = (month: number) => new Date(2026, month, 1);
  const rules = { rateOf: (paid: Date) => (paid < on(5) ? 10 : 20) };
  // The yield doubles the first lot to 2,000, and the redemption halves it and its earnings. A
  // quarter of the final balance is therefore gain: 250 of the first 1,000, 50 of the other 200.
  const movements = [
    { kind: 'application', date: on(0), amount: 1_000 },
    { kind: 'yield', date: on(3), amount: 1_000 },
    { kind: 'redemption', date: on(4), amount: -1_000 },
    { kind: 'redemption', date: on(4), amount: -500, isCancelled: true },
    { kind: 'application', date: on(6), amount: 500 },
    { kind: 'application', date: on(7), amount: 500 },
  ];
  // Of the 2.000, only 500 have been earned.
  expect(taxBandsOf(movements, 1_200, rules)).toEqual([
    { rate: 10, gross: 1_000, tax: 25 },
    { rate: 20, gross: 200, tax: 10 },
  ]);
});
