/*
 * Compares two new banks, one looked at immediately and one after 40 days, to show that sample
 * dates don't depend on the first look while pending claims do move on.
 */
import { expect, test, vi } from 'vitest';
import { charges as checkoutCharges } from '@/payments/checkout/register/sandbox';
import { batchesOf } from '@/payments/remittances/record/sandbox';
import { charges } from '@/pix/charges/record/sandbox';
import { directoryOf } from '@/pix/keys/directory/sandbox';
import { startSandbox } from '@/sandbox';

// Only Date is faked, so real timers still run. Both banks start at the same moment, which makes
// their dates comparable.
vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 0, 12, 12) });

const lookAfter = (days: number) => {
  const { bank } = startSandbox();
  const { aurora } = bank.customers;
  bank.clock.advance(days);
  // The bakery has paid this supplier by batch before.
  if (days)
    bank.move({ from: aurora.accounts[0], amount: 1, description: 'Pagamento de boleto', counterpart: 'Moinho Serra Alta' });
  // The clock has already moved here, so samples created on this first look could wrongly take the
  // later date.
  const { keys } = directoryOf(bank);
  return {
    dates: [
      ...batchesOf(bank, aurora).map(({ due }) => due),
      ...charges(bank).map(({ createdAt }) => createdAt),
      ...checkoutCharges(bank).map(({ createdAt }) => createdAt),
      ...keys.map(({ history }) => history[0].at),
    ],
    claims: () => directoryOf(bank).keys.filter(({ state }) => state.endsWith('_CLAIM')).length,
  };
};

test('samples have the same dates whenever somebody first looks at them, and what was due since has happened', () => {
  const [early, late] = [0, 40].map(lookAfter);
  expect(late.dates).toEqual(early.dates);
  expect([early.claims(), late.claims()]).toEqual([2, 0]);
});
