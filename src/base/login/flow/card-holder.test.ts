/*
 * Sends logins by account and by CPF to the sandbox bank and compares the requests with what each
 * channel expects, first inside the card centre and then outside it.
 */
import { expect, it, vi } from 'vitest';
import { BUNDLES, KovApplicationContext } from '@/core/bundles';
import { startSandbox } from '@/sandbox';
import { kinds } from './kinds';

it.each([
  [true, { canal: 'QEL_LUMENO_PESSOA_FISICA_AGENCIA_CONTA', agencia: '1234', conta: '45678' }, 'QEL_LUMENO_PESSOA_FISICA_CPF'],
  [false, { agencia: '12345', conta: '456789' }, undefined],
])('logs in by account and by CPF, within the card centre: %s', async (isInside, account, channelByCpf) => {
  const handle = vi.spyOn(startSandbox().bank, 'handle');
  vi.spyOn(KovApplicationContext, 'isCurrentBundle').mockImplementation((name) => isInside && name === BUNDLES.CARTAO);
  // Reads only the latest request, so it has to be called after each login and before the next.
  const sent = () => JSON.parse(String(handle.mock.lastCall?.[0].text));
  const proof = { senha: '11223344' };

  const { login } = await kinds.PF.send({ mode: 'PF', agencia: '12345', conta: '456789', titularidade: 1 }, proof);
  expect(login.nomeCliente).toMatch(/marina/i);
  expect(sent()).toMatchObject(account);
  await kinds.NC.send({ mode: 'NC', cpf: '22255588846' }, proof);
  // Outside the card centre the request has no `canal` at all, hence undefined.
  expect(sent().canal).toBe(channelByCpf);
});
