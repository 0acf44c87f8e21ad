/*
 * Checks that both values are read from the phone, and become an empty string when nothing is
 * known or reading fails.
 */
import { expect, test } from 'vitest';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { startSandbox } from '@/sandbox';
import { getDeviceID, getMciFromAccountLastLogged } from './target-server';

test('the phone reports who logged in last and its own id, or nothing', async () => {
  const { phone, logIn } = startSandbox();
  await accounts.loadClients();
  await accounts._clear();
  expect(await getMciFromAccountLastLogged()).toBe('');
  await logIn('rafael');
  expect(await getMciFromAccountLastLogged()).toBe('700300301');

  phone.KovRNUtils.getNicknameAndDeviceId = async () => ({ idDispositivo: 'ab-1', apelido: '' });
  expect(await getDeviceID()).toBe('AB-1');
  // `orNothing` catches this rejection, so the caller gets an empty string instead of an error.
  phone.KovRNUtils.getNicknameAndDeviceId = () => Promise.reject(new Error('Sem acesso'));
  expect(await getDeviceID()).toBe('');
});
