/*
 * Tests which source pays once the customer has chosen one, when the list brings a new balance or
 * lacks that source.
 */
import { expect, test } from 'vitest';
import { Money } from '@/core/text';
import { plainFunds } from '../balances/funds';
import { BALANCE_TYPES, CURRENT_ACCOUNT, currentSource, type PaymentSource } from './source';

test('the chosen savings account keeps paying, with its newest balance, even if the bank no longer lists it', () => {
  const savings = (balance: number): PaymentSource => ({
    ...{ kind: BALANCE_TYPES.POUPANCA, name: 'Poupança', variation: '51' },
    funds: plainFunds(Money.cents(balance), Money.cents(0)),
  });
  const chosen = savings(100);
  // Both have the id "poupanca 51", which leaves out the balance, so the listed one with 80 cents
  // replaces the chosen one.
  expect(currentSource([CURRENT_ACCOUNT, savings(80)], chosen)).toEqual(savings(80));
  expect(currentSource([CURRENT_ACCOUNT], chosen)).toBe(chosen);
  // Without a choice the first source pays, although savings are listed too.
  expect(currentSource([CURRENT_ACCOUNT, chosen])).toBe(CURRENT_ACCOUNT);
});
