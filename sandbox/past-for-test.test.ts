/*
 * Checks that tests can share one bank's past without noticing each other. `seen` keeps the
 * customers of earlier banks across the tests, so the expectations about sharing depend on the
 * tests running in this order. Several tests change their bank on purpose, and later ones look for
 * traces of that.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { cents, ofAllHolders, startSandbox } from '@/sandbox';

const setTime = () => void vi.setSystemTime(new Date(2027, 2, 9, 12));
// Also needed while the file loads, because the untouched bank below is created before any
// `beforeEach` runs.
setTime();
beforeEach(setTime);

/** The customers of a bank that belongs to no test, and so to none of the tests below. */
const { marina: untouched } = startSandbox().bank.customers;

const seen: object[] = [];
/** Whether an earlier bank had the same customers. */
function isShared({ customers }: ReturnType<typeof startSandbox>['bank']): boolean {
  // Compares the objects themselves, not their contents: a restored past has the very same
  // `customers` object, while a new one has an equal copy.
  const isKnown = seen.includes(customers);
  seen.push(customers);
  return isKnown;
}

test.each([1, 2, 3])('a test finds the customers as if no other test had been there (%i)', async (place) => {
  const { bank, logIn } = startSandbox();
  const { marina } = bank.customers;
  const [account] = marina.accounts;
  expect(isShared(bank)).toBe(place > 1);
  expect(account.balance).toBe(untouched.accounts[0].balance);
  expect(account.scheduled).toHaveLength(untouched.accounts[0].scheduled.length);
  expect(marina.cards[0].isBlocked).toBe(false);
  expect(bank.customers.nobody).toBeUndefined();

  // Nothing here is checked in this run. These changes are left for the next one, whose
  // expectations above fail if any of them survives.
  await logIn('marina');
  bank.move({ from: account, amount: cents(10), description: 'Saque' });
  bank.schedule({ from: account, amount: cents(10), description: 'Saque', date: new Date(Date.now() + 86_400_000) });
  marina.cards[0].isBlocked = true;
  bank.customers.nobody = marina;
});

test('two banks of the same test have nothing in common', () => {
  // The first bank of a test gets the shared past. The second can't, because the first is still
  // using it.
  expect(isShared(startSandbox().bank)).toBe(true);
  expect(isShared(startSandbox().bank)).toBe(false);
});

/** What happens on the customers' accounts within three months. */
function liveOn({ customers, clock }: ReturnType<typeof startSandbox>['bank']): string[] {
  clock.advance(90);
  const accounts = Object.values(customers).flatMap((customer) => [
    ...customer.accounts,
    ...ofAllHolders(customer, ({ otherAccounts }) => otherAccounts),
  ]);
  return accounts.flatMap(({ number, entries, scheduled, refused }) =>
    [...entries, ...scheduled, ...refused].map(({ date, description, amount }) => `${number} ${date} ${description} ${amount}`),
  );
}

test('a test can let time pass', () => {
  const { bank } = startSandbox();
  const { marina, aurora, bento } = bank.customers;
  for (let day = 0; day < 90; day += 1) {
    // Without money, payments are late, or aren't made at all.
    for (const [from] of [marina.accounts, aurora.accounts, bento.accounts]) {
      const amount = from.balance + from.overdraft;
      // Takes all the money, overdraft included, on the first 15 of every 20 days, and leaves the
      // accounts alone on the other five. So some payments find no money and others are made.
      if (day % 20 < 15 && amount > 0) bank.move({ from, amount, description: 'Saque' });
    }
    bank.clock.advance(1);
  }
  expect(marina.accounts[0].refused).not.toEqual([]);
});

test('for the next test no time has passed, and whatever comes then is the same as without the first', () => {
  // The first bank is the one that the previous test took through 90 days, the second is new.
  // Their lines contain dates, so a clock that wasn't set back would show up as well.
  const [bank, untouched] = [startSandbox().bank, startSandbox().bank];
  expect([bank, untouched].map(isShared)).toEqual([true, false]);
  expect(liveOn(bank)).toEqual(liveOn(untouched));
});
