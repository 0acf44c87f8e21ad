import { AccountManagerPersistenceAS } from '@/core/accounts';
import { opensNoAccount } from '../../core/account';
import type { OpeningClient } from '../../core/client';
import { TASKS } from '../../core/tasks';

/** Saves new customers on the login screen. Those without an account are identified by their CPF. */
export async function persistAccount(client: OpeningClient, jobCode: number): Promise<void> {
  const { cpf, mci, name = '' } = client;
  const isLoginPassword = [TASKS.NON_HOLDER_PASSWORD.code, TASKS.LOGIN_PASSWORD.code].includes(jobCode);
  if (!isLoginPassword || !opensNoAccount(client, jobCode) || !cpf || !mci) return;
  await AccountManagerPersistenceAS.loadClients();
  await AccountManagerPersistenceAS.insertOrUpdateClientNC({ cpf, mci, nomeCliente: name });
}
