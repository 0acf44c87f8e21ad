import { expect, test } from 'vitest';
import { refuse, startSandbox } from '@/sandbox';
import { watched } from './silent-changes';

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
  const operation = { method: 'POST' as const, path: '/teste', members: [] };
  const give = () => act(() => void customer.visits.push({} as never));
  const ask = async () => watched({ operation, give, forAnyone: false }, { customer } as never, !isSigned);
  await expect(ask()).rejects.toThrow(message);
});
