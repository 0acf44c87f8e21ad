/*
 * Checks where the money ends up after analyse has decided on a transfer to the United States.
 * Each test starts its own sandbox, passes a partly filled remittance, and moves the clock on,
 * because the decision comes 20 seconds later. Then it looks at the receiving or the sending
 * account.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { startSandbox } from '@/sandbox';
import { analyse, findNature, type KeptRemittance, natures, OWN_NATURE } from './sandbox';

// On some days the account also has entries of its own, such as a salary.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 11, 28, 12) }));

const toMiami: Partial<KeptRemittance> = { currency: 220, country: 249, account: '30044-8' };

// The euros are bought and the dollars sold at the first day's rates: 20_000 × 6.1742 / 5.4213 =
// 22_777.6, rounded to 22_778. A clearing code means another bank, so nothing is credited here.
test.each([
  ['dollars', toMiami, 20_000],
  ['euros, which the account receives in dollars', { ...toMiami, currency: 978 }, 22_778],
  ['dollars for the same number at another bank', { ...toMiami, clearing: '123456780' }, 0],
  ["nothing that the sender calls their own, because it's Helena's account", { ...toMiami, nature: findNature(OWN_NATURE) }, 0],
])('the bank abroad receives %s', (_, more, received) => {
  const { bank } = startSandbox();
  const { marina, helena } = bank.customers;
  const [miami] = helena.accounts;
  const before = miami.balance;
  const [from] = marina.accounts;
  const remittance = {
    number: 1,
    foreign: 20_000,
    total: 130_000,
    party: 'Helena',
    nature: findNature(natures[0].code),
    ...more,
  };
  analyse(bank, from, remittance as KeptRemittance);
  bank.clock.advance(1);
  expect(miami.balance - before).toBe(received);
});

test('money for an account that the bank abroad doesn’t have comes back, whatever the app has found out about it', () => {
  const { bank } = startSandbox();
  const [from] = bank.customers.marina.accounts;
  // The total stays below ASKED_FROM, so only the unknown account number can cause the return.
  const remittance = { ...toMiami, account: '30044-9', number: 1, foreign: 20_000, total: 130_000, party: 'Helena' };
  analyse(bank, from, { ...remittance, nature: findNature(natures[0].code) } as KeptRemittance);
  bank.clock.advance(1);
  expect(from.entries).toContainEqual(
    expect.objectContaining({ amount: 130_000, description: 'Devolução de remessa ao exterior' }),
  );
});
