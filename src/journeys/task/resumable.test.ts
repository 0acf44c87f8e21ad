/*
 * Checks that a chain of steps keeps the results of successful steps, so that another run sends
 * only what is missing. Each run builds its chain anew under the same name, and the number of
 * calls to send shows which steps were really repeated. Results belong to one customer and survive
 * a change of login.
 */
import { expect, test, vi } from 'vitest';
import { fullPhone } from '@/core/accounts/testing';
import { startSandbox } from '@/sandbox';
import { resumable } from './resumable';

test('a chain continues after its last successful step, for the customer who started it', async () => {
  const { logIn } = startSandbox();
  await logIn('marina');
  // Both steps share this mock: the first call gives 7, the second fails, and later ones give 8.
  const send = vi.fn().mockResolvedValueOnce(7).mockRejectedValueOnce(new Error('sem sinal')).mockResolvedValue(8);
  const run = async (photo = 'foto') => {
    const chain = resumable('ENVIO');
    return [await chain.step('frente', send, photo), await chain.step('verso', send)];
  };
  await expect(run()).rejects.toThrow('sem sinal');
  // The first step returns its kept 7 and only the second is sent, which makes three calls. The
  // run after it adds none.
  expect(await run()).toEqual([7, 8]);
  expect(await run()).toEqual([7, 8]);
  expect(send).toHaveBeenCalledTimes(3);
  // Another photo makes the kept result of the first step invalid, so it is sent again. The second
  // step keeps its 8.
  expect(await run('outra')).toEqual([8, 8]);
  expect(send).toHaveBeenCalledTimes(4);

  await logIn('otavio');
  expect(await resumable('ENVIO').result('frente')).toBeUndefined();

  await logIn('marina');
  expect(await resumable('ENVIO').result('frente')).toBe(8);
  await resumable('ENVIO').clear();
  expect(await resumable('ENVIO').result('frente')).toBeUndefined();
});

test('a result that arrives after the logout is discarded', async () => {
  const { logIn } = startSandbox();
  await logIn('marina');
  const chain = resumable('TARDE');
  let arrive = (_: number) => {};
  const take = vi.fn(() => new Promise<number>((resolve) => (arrive = resolve)));
  const late = chain.step('protocolo', take);
  // Until the step has called take, arrive is still the empty function, and the 5 would get lost.
  await vi.waitFor(() => expect(take).toHaveBeenCalledOnce());
  await logIn('otavio');
  arrive(5);
  await expect(late).rejects.toThrow('Entre de novo');
  // This asks as the new customer, who must not inherit the result either.
  expect(await chain.result('protocolo')).toBeUndefined();
});

test('on a full phone, a chain still reaches its end, and sends nothing twice', async () => {
  const { logIn } = startSandbox();
  await logIn('marina');
  const makeRoom = fullPhone();
  const send = vi.fn().mockResolvedValueOnce(7).mockRejectedValueOnce(new Error('sem sinal')).mockResolvedValue(8);
  const run = async () => {
    const chain = resumable('CHEIO');
    const sent = [await chain.step('frente', send), await chain.step('verso', send)];
    await chain.clear();
    return sent;
  };
  // The first run fails before it gets to clear, so the 7 remains available even though the phone
  // can't store it.
  await expect(run()).rejects.toThrow('sem sinal');
  expect(await run()).toEqual([7, 8]);
  expect(send).toHaveBeenCalledTimes(3);
  expect(await resumable('CHEIO').result('frente')).toBeUndefined();
  makeRoom();
});
