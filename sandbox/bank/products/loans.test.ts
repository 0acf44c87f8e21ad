import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { newCustomer } from '../customers';
import { openAccount } from '../ledger';
import { createWorld } from '../world';
import { isRunning } from './instalments';
import { effectiveCostOf, type LoanTerms, priceOn, quote, yearlyRateOf } from './interest';
import { debtOf, endLoan, type NewLoan } from './loans';

const today = new Date(2027, 0, 10, 12);
beforeEach(() => void vi.setSystemTime(today));
afterEach(() => void vi.useRealTimers());

const terms = { amount: 100_000, count: 12, monthlyRate: 2 };

test.each<[string, Partial<LoanTerms>, number]>([
  ['equal instalments', {}, 9456],
  ['no interest', { monthlyRate: 0, count: 3 }, 33_333],
  ['half a cent, which binary fractions would round down', { amount: 1000, count: 1, monthlyRate: 1.45 }, 1015],
  ['a month and a half of grace', { count: 1, firstDue: new Date(2027, 1, 25) }, 103_020],
  ['a skipped month', { count: 2, skipped: [3] }, 52_010],
  ['tax and premium', { count: 1, isTaxed: true, premium: 1000 }, 103_667],
])('the instalment with %s', (_, change, instalment) => {
  expect(quote({ ...terms, ...change }, today).instalment).toBe(instalment);
});

test.each<[string, Partial<LoanTerms>]>([
  ['half an instalment', { count: 0.5 }],
  ['a billion instalments', { count: 1e9 }],
  ['all months skipped', { skipped: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12] }],
  ['its first instalment in forty years', { firstDue: new Date(2067, 1, 10) }],
  ['its first instalment on no day', { firstDue: new Date(Number.NaN) }],
])('there is no loan with %s', (_, change) => {
  expect(() => quote({ ...terms, ...change }, today)).toThrow('Prazo fora dos limites da linha');
});

test('the effective cost equals the interest rate unless the tax is financed too', () => {
  expect([effectiveCostOf(terms, today).monthly, yearlyRateOf(2)]).toEqual([2, 26.82]);
  expect(effectiveCostOf({ ...terms, count: 1, isTaxed: true }, today).monthly).toBe(2.65);
});

test('an instalment costs less before its due date and more afterwards', () => {
  const prices = [new Date(2027, 1, 10), today, new Date(2026, 11, 11)].map((due) => priceOn(today, { amount: 10_200, due }, 2));
  expect(prices).toEqual([10_000, 10_200, 10_506]);
});

function borrow(balance: number, more?: Partial<NewLoan>) {
  const world = createWorld();
  const owner = newCustomer({ mode: 'PF', name: 'Ana', document: '1', mci: '1' });
  const account = openAccount({ owner, branch: '1', number: '1', overdraft: 50_000 });
  world.move({ to: account, amount: balance, description: 'Saldo' });
  return { world, account, loan: world.lend({ ...terms, owner, account, line: { code: 1, name: 'Teste' }, ...more }) };
}

test("an early payment reduces the debt and isn't debited again", () => {
  const { world, account, loan } = borrow(200_000);
  const paid = world.repay({ loan, from: account, numbers: [1] });
  expect([paid, debtOf(loan, today)]).toEqual([9271, 100_000 - 9271]);
  expect(() => world.repay({ loan, from: account, numbers: [1, 2] })).toThrow('Parcela já paga');

  world.repay({ loan, from: account, amount: 45_000 });
  expect(debtOf(loan, today)).toBe(100_000 - 9271 - 45_000);
  world.clock.advance(400);
  expect([isRunning(loan), account.balance]).toEqual([false, 200_000 - 9271 - 45_000 - 11 * loan.instalments[5].amount]);
});

test('whatever is paid early, the debt falls by that, and then only grows by the interest', () => {
  const firstDue = new Date(2027, 2, 25);
  const { world, account, loan } = borrow(9_000_000, { amount: 9_000_000, firstDue });
  world.repay({ loan, from: account, amount: 2_000_000 });
  expect(debtOf(loan, today)).toBe(7_000_000);
  const tomorrow = new Date(2027, 0, 11);
  const interest = debtOf(loan, tomorrow) - 7_000_000;
  expect(interest).toBeGreaterThan(0);
  expect(interest).toBeLessThan(7_000_000 * 0.001);
});

test('a part of the interest comes back at the end if that was agreed and every instalment was paid on time', () => {
  const backOf = ({ account }: ReturnType<typeof borrow>) =>
    account.entries.flatMap(({ description, amount }) => (description === 'Cashback do empréstimo' ? amount : []));
  const punctual = borrow(200_000, { interestBack: 10 });
  punctual.world.clock.advance(100);
  expect(backOf(punctual)).toEqual([]);
  punctual.world.clock.advance(300);
  expect(backOf(punctual)).toEqual([Math.round((12 * 9456 - 100_000) / 10)]);

  vi.setSystemTime(today);
  const late = borrow(100, { interestBack: 10, debits: { usesOverdraft: false, paysOverdue: true } });
  late.world.clock.advance(33);
  late.world.move({ to: late.account, amount: 200_000, description: 'Salário' });
  late.world.clock.advance(400);
  expect([isRunning(late.loan), backOf(late)]).toEqual([false, []]);
});

test("if the customer chose so, a debit doesn't use the overdraft and is repeated when there is money", () => {
  const { world, account, loan } = borrow(100, { debits: { usesOverdraft: false, paysOverdue: true } });
  world.clock.advance(33);
  expect(account.balance).toBe(100);
  world.move({ to: account, amount: 20_000, description: 'Salário' });
  world.clock.advance(1);
  expect(loan.instalments[0].paid).toBe(9655);

  endLoan(world.clock, loan, 'cancelled');
  expect([account.scheduled, isRunning(loan)]).toEqual([[], false]);
});

test.each(['Sunday', 'Monday'])(
  'whoever only changes the account on the %s after an instalment was due still pays it on time',
  (day) => {
    const debits = { usesOverdraft: false, paysOverdue: false };
    const { world, account, loan } = borrow(100, { debits, firstDue: new Date(2027, 1, 20) }); // a Saturday
    const other = openAccount({ owner: account.owner, branch: '1', number: '2' });
    world.move({ to: other, amount: 200_000, description: 'Saldo' });
    world.clock.advance(day === 'Sunday' ? 42 : 43);
    world.payFrom(loan, other, debits);
    world.clock.catchUp();
    expect(loan.instalments[0].paid).toBe(loan.instalments[0].amount);
  },
);

test('no loan begins with an overdue instalment', () => {
  expect(() => borrow(100, { firstDue: new Date(2027, 0, 9) })).toThrow('já passou');
  borrow(100, { firstDue: new Date(2027, 0, 10) });
});
