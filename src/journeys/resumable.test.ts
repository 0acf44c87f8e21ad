/*
 * Runs chains of steps in the sandbox for two customers, and checks which results a later run
 * finds again. A login comes first in each test, because the results are kept under the customer
 * who is logged in then.
 */
import { expect, test, vi } from 'vitest';
import { KovUser } from '@/core/user';
import { startSandbox } from '@/sandbox';
import { resumable } from './resumable';

test('a chain goes on after its last good step, for the customer who began it', async () => {
  const { logIn } = startSandbox();
  await logIn('marina');
  const send = vi.fn().mockResolvedValueOnce(7).mockRejectedValueOnce(new Error('sem sinal')).mockResolvedValue(8);
  const run = async () => {
    const chain = resumable('ENVIO');
    return [await chain.step('frente', send), await chain.step('verso', send)];
  };
  await expect(run()).rejects.toThrow('sem sinal');
  expect(await run()).toEqual([7, 8]);
  expect(await run()).toEqual([7, 8]);
  // The first run makes two calls (7, then the failure), the second repeats only `verso` and gets
  // 8, and the third takes both results from storage.
  expect(send).toHaveBeenCalledTimes(3);

  await logIn('otavio');
  expect(await resumable('ENVIO').done()).toEqual([]);

  await logIn('marina');
  await resumable('ENVIO').forget('verso');
  expect(await resumable('ENVIO').done()).toEqual(['frente']);
  await resumable('ENVIO').clear();
  expect(await resumable('ENVIO').done()).toEqual([]);
});

test('what arrives after its customer has left belongs to nobody', async () => {
  const { logIn } = startSandbox();
  await logIn('marina');
  const chain = resumable('TARDE');
  let arrive = (_: number) => {};
  const take = vi.fn(() => new Promise<number>((resolve) => (arrive = resolve)));
  const late = chain.step('protocolo', take);
  // Until `take` has been called, `arrive` is still the empty function, and calling it would leave
  // `late` pending forever.
  await vi.waitFor(() => expect(take).toHaveBeenCalledOnce());
  KovUser.clear();
  await logIn('otavio');
  arrive(5);
  await expect(late).rejects.toThrow('Entre de novo');
  expect(await chain.done()).toEqual([]);
});
