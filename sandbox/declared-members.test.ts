import { expect, test, vi } from 'vitest';
import { getCreditLinesForClient } from '@/credit/lines/operations';
import { startSandbox } from '.';

test('the bank refuses members that an operation does not declare', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  await startSandbox().logIn('marina');
  expect((await getCreditLinesForClient()).listaLinhaCredito).not.toEqual([]);
  // An operation must not be passed to somebody who calls it with arguments of their own, such as the query library or a button.
  // @ts-expect-error: the types forbid it too
  const ask: (input: object) => Promise<unknown> = getCreditLinesForClient;
  await expect(ask({ client: {}, queryKey: ['lines'], signal: {} })).rejects.toThrow('client, queryKey, signal');
});
