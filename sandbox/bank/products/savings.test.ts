import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { savingsOf, startSandbox } from '@/sandbox';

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
  expect(march.amount).toBeGreaterThan(550);
  expect(march.amount).toBeLessThan(700);
  expect(april.amount).toBeGreaterThan(5_500);
});
