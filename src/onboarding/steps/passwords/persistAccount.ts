import { AccountManagerPersistenceAS } from '@/core/accounts';
import type { OpeningClient } from '../../core/client';
import { ParameterConstants } from '../../core/codes';
import { TASKS } from '../../core/tasks';

/** Saves new customers on the login screen. Those without an account are identified by their CPF. */
export async function persistAccount({ cpf, mci, name = '', productCode }: OpeningClient, jobCode: number): Promise<void> {
  const isCardAlone = Number(productCode) === ParameterConstants.CREDIT_CARD_PRODUCT_CODE;
  const holdsNoAccount = jobCode === TASKS.NON_HOLDER_PASSWORD.code || (jobCode === TASKS.LOGIN_PASSWORD.code && isCardAlone);
  if (!holdsNoAccount || !cpf || !mci) return;
  await AccountManagerPersistenceAS.loadClients();
  await AccountManagerPersistenceAS.insertOrUpdateClientNC({ cpf, mci, nomeCliente: name });
}
