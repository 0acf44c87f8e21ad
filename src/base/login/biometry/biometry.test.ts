import { beforeEach, expect, test, vi } from 'vitest';
import { AccountManagerPersistenceAS as accounts, type ClientRecord } from '@/core/accounts';
import { KovUser } from '@/core/user';
import { startSandbox } from '@/sandbox';
import { BiometryManager } from './BiometryManager';
import { offerBiometry } from './offerBiometry';

beforeEach(() => KovUser.clear());

const failures = (count: number) => Array(count).fill({});

test.each([
  ['recognises the customer', [{}, { event: true }], true, true],
  ['is closed', [{ cancel: true }], '-3', true],
  ['fails for now', [{ event: '-3' }], '-3', true],
  ['gives up', [{ event: '-8' }], '-8', false],
  ['fails three times and then closes', [...failures(3), { cancel: true }], '-3', true],
  ['fails too often', failures(4), '-8', false],
])('a prompt that %s', async (_, events, outcome, keepsCredential) => {
  const { phone, logIn } = startSandbox();
  await logIn('marina');
  const [account] = accounts.getAllAccounts();
  await BiometryManager.saveBiometry(account);
  expect(await BiometryManager.accountHasBiometry(account)).toBe(true);

  const listening = vi.spyOn(phone.KovRNBiometry, 'addListener');
  phone.KovRNBiometry.authenticateBiometry = () => {
    for (const event of events) phone.emit('UpdateBiometry', event);
  };
  expect(await BiometryManager.authenticate(account)).toBe(outcome);
  expect(await BiometryManager.accountHasBiometry(account)).toBe(keepsCredential);
  expect(Boolean(await BiometryManager.readCredential(account))).toBe(keepsCredential);
  expect(listening).toHaveBeenCalledOnce();
});

test('whoever has a full phone is offered nothing, and logs in', async () => {
  const { logIn } = startSandbox();
  await logIn('marina');
  const client = KovUser.currentClient as ClientRecord;
  const setItem = vi.fn(() => {
    throw new Error('The quota has been exceeded');
  });
  vi.stubGlobal('localStorage', { getItem: () => null, setItem });
  expect(await offerBiometry({ client, account: client.accounts[0] })).toBe(false);
  expect(setItem).toHaveBeenCalled();
  vi.unstubAllGlobals();
});

test('one finger answers only the last prompt', async () => {
  const { phone } = startSandbox();
  phone.KovRNBiometry.authenticateBiometry = () => {};
  const prompts = [BiometryManager.authenticate({} as any), BiometryManager.authenticate({} as any)];
  phone.emit('UpdateBiometry', { event: true });
  expect(await Promise.all(prompts)).toEqual(['-3', true]);
});
