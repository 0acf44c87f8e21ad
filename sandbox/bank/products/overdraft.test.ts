import { beforeEach, expect, test, vi } from 'vitest';
import { openAccount, startSandbox } from '../../index';

beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 10, 20, 12) }));

test('the overdraft costs what the bank says, once a month; what the account cannot pay is debited when there is money', () => {
  const { bank } = startSandbox();
  const account = openAccount({ owner: bank.customers.teresa, branch: '1234-5', number: '90001-1', overdraft: 100_000 });
  const costs = () =>
    account.entries.filter(({ description }) => /cheque especial$/.test(description)).map(({ amount }) => amount);

  bank.move({ from: account, amount: 100_000, description: 'Saque' });
  bank.clock.advance(12);
  expect(costs()).toEqual([]);
  bank.move({ to: account, amount: 150_000, description: 'Depósito' });
  bank.clock.advance(1);
  // Eleven days in November: 11/30 of 7,73%, then 11 times 0,0082% and once 0,38%.
  expect(costs()).toEqual([-2_834, -470]);

  bank.clock.advance(60);
  // One day in December.
  expect(costs().slice(2)).toEqual([-258, -8]);
});
