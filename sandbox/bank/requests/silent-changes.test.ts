import { expect, test } from 'vitest';
import { refuse, startSandbox } from '@/sandbox';
import type { Records } from '../records';
import { watched } from './silent-changes';

const operation = { method: 'POST' as const, path: '/teste', members: [] };

test.each<[string, boolean, (change: () => void) => unknown, string]>([
  ['a question that changes something', false, (change) => change(), 'needs `changes`'],
  [
    'a refusal after a change',
    true,
    (change) => {
      change();
      throw refuse(422, 'Saldo insuficiente');
    },
    'after it had already changed something',
  ],
  [
    'a late refusal after a change',
    true,
    async (change) => {
      change();
      throw refuse(422, 'Saldo insuficiente');
    },
    'after it had already changed something',
  ],
])('%s is found in unit tests', async (_, isSigned, act, message) => {
  const { bank } = startSandbox();
  const customer = bank.customers.marina;
  const give = () => act(() => void customer.visits.push({} as never));
  const ask = async () => watched({ operation, give, forAnyone: false }, { customer } as never, !isSigned);
  await expect(ask()).rejects.toThrow(message);
});

test('what a feature stores about the customer counts, but not its quotes', () => {
  const { marina } = startSandbox().bank.customers;
  const addTo = (records: Records) => {
    const stored = records('test', () => new Set<string>());
    const give = () => void stored.add('new');
    watched({ operation, give, forAnyone: false }, { customer: marina } as never, true);
  };
  expect(() => addTo(marina.records)).toThrow('needs `changes`');
  expect(() => addTo(marina.interim)).not.toThrow();
});
