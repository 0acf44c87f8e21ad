import { expect, test } from 'vitest';
import { cents, startSandbox } from '@/sandbox';

/** The customers of a bank that belongs to no test, and so to none of the tests below. */
const { marina: untouched } = startSandbox().bank.customers;

const seen: object[] = [];
/** Whether an earlier bank had the same customers. */
function isShared({ customers }: ReturnType<typeof startSandbox>['bank']): boolean {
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

  await logIn('marina');
  bank.move({ from: account, amount: cents(10), description: 'Saque' });
  bank.schedule({ from: account, amount: cents(10), description: 'Saque', date: new Date(Date.now() + 86_400_000) });
  marina.cards[0].isBlocked = true;
  bank.customers.nobody = marina;
});

test('two banks of the same test have nothing in common', () => {
  expect(isShared(startSandbox().bank)).toBe(true);
  expect(isShared(startSandbox().bank)).toBe(false);
});

test('a test can let time pass', () => {
  const { bank } = startSandbox();
  expect(isShared(bank)).toBe(true);
  bank.clock.advance(40);
});

test('the next test gets customers for whom no time has passed', () => {
  const { bank } = startSandbox();
  expect(isShared(bank)).toBe(false);
  expect(bank.customers.marina.accounts[0].entries).toHaveLength(untouched.accounts[0].entries.length);
});
