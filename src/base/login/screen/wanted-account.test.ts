/*
 * Checks that a caller's account is matched with the stored one whether check digits or hyphens
 * are given or left out, and whether the holder is text, a number or missing.
 */
import { beforeAll, expect, test } from 'vitest';
import { AccountManagerPersistenceAS as accounts, modeOf } from '@/core/accounts';
import { KovUser } from '@/core/user';
import { startSandbox } from '@/sandbox';
import { LOGIN_MODE, type LoginModalParams } from '../flow/login-mode';
import { accountsFor } from './wanted-account';

beforeAll(async () => {
  await accounts.loadClients();
  const { logIn } = startSandbox();
  for (const name of ['marina', 'aurora', 'rafael', 'helena'] as const) await logIn(name);
  KovUser.clear();
});

// A missing holder counts as 1. Holder 2 isn't stored, and since this mode allows one account
// only, the result is empty rather than a list of the others.
test.each<[LoginModalParams, string[]]>([
  [{ branch: '1234-5', number: '45678-9' }, ['PF']],
  [{ branch: '1234', number: '45678', holder: 1 }, ['PF']],
  [{ branch: '12345', number: '456789', holder: '1' }, ['PF']],
  [{ branch: '1234-5', number: '45678-9', holder: 2 }, []],
  [{ enterpriseKey: 'ke100001' }, ['PJ']],
  [{ cpf: '222.555.888-46' }, ['NC']],
  [{ chaveCliente: 'KA100001' }, ['AAI']],
])('the login for %j finds the stored account, however it is written', (wanted, found) => {
  const modes = accountsFor({ loginMode: LOGIN_MODE.LOGIN_WITH_ACCOUNT_MODE, ...wanted }).map(modeOf);
  expect(modes).toEqual(found);
});
