/*
 * Checks through a whole sandbox what savings, accounts abroad and pension plans earn. Each test
 * starts its own sandbox on the same faked day, moves money, then advances the bank's clock so
 * that the scheduled credits run, and reads the entries they leave.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { KovAccountType } from '@/core/accounts';
import { addUp, INTEREST_ABROAD, investing, openAccount, pensions, savingsOf, startSandbox } from '@/sandbox';

// Sandboxes begin on 9 March, after the credit of the 1st, so money moved now is there for only a
// part of March.
beforeAll(() => void vi.setSystemTime(new Date(2027, 2, 9, 12)));
afterAll(() => void vi.useRealTimers());

test('savings earn interest every month, but not for money that was there for only a part of it', () => {
  const { bank } = startSandbox();
  const [savings] = savingsOf(bank.customers.marina);
  const earned = () => savings.entries.filter(({ description }) => description === 'Rendimento da poupança');
  expect(earned().at(-1)?.date).toEqual(new Date(2027, 2, 1));

  const { length } = earned();
  bank.move({ from: savings, amount: savings.balance - 100_000, description: 'Saque' });
  bank.move({ to: savings, amount: 900_000, description: 'Depósito' });
  bank.clock.advance(60);
  const [march, april] = earned().slice(length);
  // The lowest balance since 1 March is 100,000 cents, so these bounds allow a rate from 0.55% to
  // 0.7%. Counting the deposit would give about ten times as much, as in April.
  expect(march.amount).toBeGreaterThan(550);
  expect(march.amount).toBeLessThan(700);
  expect(april.amount).toBeGreaterThan(5_500);
});

test('interest earns interest from the day on which it arrives', () => {
  const { bank } = startSandbox();
  const [savings] = savingsOf(bank.customers.marina);
  // Includes the interest credited on 1 March itself. The exact result below needs a balance that
  // doesn't drop under this during March.
  const began = savings.entries.findLast(({ date }) => date <= new Date(2027, 2, 1))?.balance ?? 0;
  bank.clock.advance(30);
  const rate = investing.rateIn(investing.SAVINGS, new Date(2027, 2));
  expect(savings.entries.at(-1)?.amount).toBe(Math.round((began * rate) / 100));
});

test('savings of somebody without a current account earn interest, too', () => {
  const { bank } = startSandbox();
  const savings = openAccount({
    owner: bank.customers.rafael,
    branch: '1234-5',
    number: '70001-1',
    type: KovAccountType.POUPANCA,
  });
  bank.move({ to: savings, amount: 100_000, description: 'Depósito' });
  // Thirty days would only reach 1 April, when a deposit of 9 March has earned nothing yet. The
  // credit of 1 May is the first.
  bank.clock.advance(60);
  expect(savings.entries.at(-1)).toMatchObject({ description: 'Rendimento da poupança' });
});

test('an account abroad earns more if there is more money in it', () => {
  const { bank } = startSandbox();
  const [, newYork] = bank.customers.helena.accounts;
  const latest = () => newYork.entries.findLast(({ description }) => description === INTEREST_ABROAD);
  const before = latest()?.amount ?? 0;
  expect(before).toBeGreaterThan(0);
  bank.move({ to: newYork, amount: 10_000_000, currency: 'USD', description: 'Wire transfer' });
  bank.clock.advance(60);
  // Only the credit of 1 May counts the deposit: 14,000 is 0.14% of it.
  expect(latest()?.amount).toBeGreaterThan(before + 14_000);
});

test('what is paid into a pension plan only earns for its days', () => {
  const { bank } = startSandbox();
  const { marina } = bank.customers;
  const plan = { owner: marina, name: 'Rodudoz Essencial', participant: 'Marina', modality: 'VGBL', taxation: 1 } as const;
  const terms = {
    ...plan,
    exit: new Date(2040, 0),
    monthly: 0,
    initial: 10_000,
    direction: [100, 0, 0, 0],
    account: marina.accounts[0],
  };
  const [plain, raised] = [1, 2].map(() => bank.openPlan(terms));
  bank.clock.advance(30);
  pensions.contribute(raised, 100_000, 'Aporte', bank.clock.now());
  bank.clock.advance(1);
  const [earned, more] = [plain, raised].map(({ entries }) => addUp(entries.at(-1)?.parts ?? []));
  expect(earned).toBeGreaterThan(0);
  // If the contribution earned for the whole time, 110,000 against 10,000 would bring about eleven
  // times as much.
  expect(more).toBeLessThan(2 * earned);
});
