/*
 * Logs in four customers, one per row, against the sandbox and checks the outcome: the current
 * user, the stored account and the password handle. User and stored accounts are shared state, so
 * both are emptied before each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { KovUser, keepSecret, takeSecret } from '@/core/user';
import { startSandbox } from '@/sandbox';
import { login } from './login';

const PASSWORD = '11223344';

beforeEach(async () => {
  KovUser.clear();
  await accounts.loadClients();
  await accounts._clear();
});

test.each<[string, Parameters<typeof login>[0], string]>([
  ['a person', { mode: 'PF', agencia: '12345', conta: '456789', titularidade: 1 }, 'Marina Duarte Alves'],
  ['a youth account', { mode: 'PF', agencia: '12345', conta: '908173', titularidade: 1 }, 'Lia Duarte Alves'],
  ['a customer without an account', { mode: 'NC', cpf: '22255588846' }, 'Rafael Moreira Dias'],
  ['a customer abroad', { mode: 'AAI', chave: 'KA100001' }, 'Helena Prado Costa'],
])('%s logs in', async (_, who, name) => {
  startSandbox();
  const secret = keepSecret(PASSWORD);
  const entry = await login(who, secret);
  expect(entry?.client.nickname).toBe(name);
  expect(KovUser.account?.idAccount).toBe(entry?.account.idAccount);
  expect(KovUser).toMatchObject({ statusAuthorizationFinancialTransactions: 'AUTORIZADO', serverDate: expect.any(String) });
  // The store was empty before, so this one account comes from the login.
  expect(accounts.getAllAccounts()).toHaveLength(1);
  // The login has to use up the handle, so that nothing can fetch the password with it later.
  expect(takeSecret(secret)).toBeUndefined();
});
