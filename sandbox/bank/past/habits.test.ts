/*
 * Checks that the sample customers' regular income goes on while nobody uses the bank. One bank
 * starts under a faked date as the module loads, and its clock then moves two years ahead before
 * the first test. The tests only read the resulting accounts, so they can share that bank in any
 * order.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { isBankingDay } from '@/core/date/banking-days';
import { businesses, CARD_SALES, futureEntriesOf, startSandbox } from '@/sandbox';
import type { Account } from '../ledger';

// Two years in which nobody uses the bank.

const START = new Date(2027, 0, 12, 12);
// Has to come before `startSandbox`, because the customers' history is counted back from the
// current date.
vi.useFakeTimers({ toFake: ['Date'], now: START });
const { bank } = startSandbox();
const { marina, lia, otavio, aurora, bento, helena, dalva, teresa } = bank.customers;
const everybody = Object.values(bank.customers).flatMap(({ accounts }) => accounts);
/**
 * Read before `beforeAll` moves the clock, so it still shows the plans of early 2027.
 */
const atFirst = futureEntriesOf(marina.accounts[0], START);

beforeAll(() => {
  // These steps add up to 738 days and end on 19 January 2029, so December 2028, the last month
  // checked, is complete.
  for (let month = 0; month < 24; month += 1) bank.clock.advance(month % 12 === 1 ? 28 : 31);
});

test('whoever has a regular income gets it every month, on a banking day, as before', () => {
  const earned: [Account, description: string, timesInMonth: number][] = [
    [marina.accounts[0], 'Salário', 1],
    [bento.accounts[0], 'Salário', 1],
    [teresa.accounts[0], 'Salário', 1],
    [otavio.accounts[0], 'Salário', 1],
    [lia.accounts[0], 'Mesada', 1],
    [helena.accounts[0], 'Payroll', 1],
    [aurora.accounts[0], CARD_SALES, 4],
    [dalva.accounts[0], 'Venda de leite', 2],
  ];
  for (const [account, description, times] of earned) {
    const dates = account.entries
      .filter((entry) => entry.description === description && entry.amount > 0)
      .map(({ date }) => date);
    // The first month after the start, the last one, and two in between.
    for (const months of [2, 8, 17, 23]) {
      // Months above 11 run into the next year: 17 is June 2028 and 23 is December 2028.
      const month = new Date(2027, months, 1);
      const inMonth = dates.filter((date) => date.getFullYear() === month.getFullYear() && date.getMonth() === month.getMonth());
      expect([description, month, inMonth.length]).toEqual([description, month, times]);
      // Sunday is 0 and Saturday 6, so the remainder is 0 only at weekends.
      expect(inMonth.map((date) => date.getDay() % 6)).not.toContain(0);
    }
  }
});

test('what is sold on a holiday arrives on the next banking day', () => {
  const arrived = aurora.accounts[0].entries.filter(({ description }) => description === CARD_SALES);
  const days = arrived.map(({ date }) => date.toDateString());
  expect(days).not.toContain('Mon Nov 15 2027');
  expect(days).toContain('Tue Nov 16 2027');
});

test('only what the bank pays itself, and a Pix, arrives on days without banks', () => {
  const atOnce = /^(Rendimento|Interest|Cashback)|Pix/;
  // The history is left out, because `keepAccounts` makes its deposits on the 1st, banking day or
  // not.
  const arrived = everybody.flatMap(({ entries }) => entries.filter(({ date, amount }) => date > START && amount > 0));
  const early = arrived.filter(({ date, description }) => !atOnce.test(description) && !isBankingDay(date));
  expect(early.map(({ date, description }) => `${description}, ${date.toDateString()}`)).toEqual([]);
});

test('the suppliers that the shop has paid by TED were paid on banking days', () => {
  const paid = aurora.accounts[0].entries.filter(({ counterpart }) => counterpart === businesses.mill.name);
  // Without this, an empty list would pass the next check.
  expect(paid.length).toBeGreaterThan(20);
  expect(paid.filter(({ date }) => !isBankingDay(date))).toEqual([]);
});

test('what the shop will receive for its card sales is always known some weeks ahead', () => {
  // One for each day of the month in the habit, as each day repeats on its own.
  expect(aurora.accounts[0].scheduled.filter(({ sale }) => sale)).toHaveLength(4);
});

test('the income is among the future entries, except for what another customer will send', () => {
  // January's salary was due on the 5th, before the start, so February's is next.
  expect(atFirst).toContainEqual(
    expect.objectContaining({ description: 'Salário', amount: 842_000, date: new Date(2027, 1, 5, 5) }),
  );
  expect(atFirst).toContainEqual(expect.objectContaining({ description: 'Mesada', amount: -20_000 }));
  // The allowance is planned in Marina's account, which pays it.
  expect(lia.accounts[0].scheduled).toEqual([]);
});

test('the regular debits never use up what the customers have', () => {
  for (const { number, entries, refused } of everybody) {
    // The 0 also covers accounts without entries, and the number shows which account failed.
    expect([number, Math.min(0, ...entries.map(({ balance }) => balance)), refused]).toEqual([number, 0, []]);
  }
});
