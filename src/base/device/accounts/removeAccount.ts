import { LogoutService } from '@/base/login';
import { type AccountRecord, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { customerText, KovError } from '@/core/errors';
import { KovUser } from '@/core/user';
import { ask } from '@/journeys/asking/ask';
import { isRefusedQuestion } from '@/journeys/task/refused';
import { unregisterFromPush } from '../operations';
import { forgetAccount } from './forget';

/** The bank may refuse because the account has been closed, but its messages may also go on. So the customer decides. */
function removesAnyway(failure: Error) {
  if (!isRefusedQuestion(failure)) throw failure;
  return ask({
    title: 'O banco não desligou os avisos desta conta',
    text: `${customerText(failure)}\n\nSe você remover a conta, avisos dela ainda podem chegar a este celular.`,
    yes: 'Remover mesmo assim',
    no: 'CANCELAR',
  });
}

/**
 * Removes an account from this device. Its push messages are stopped first, so that nobody else can read them. False if the customer
 * keeps the account because the bank doesn't stop them.
 */
export async function removeAccount(account: AccountRecord): Promise<boolean> {
  const { contas } = accounts.normalizeAccountsToUnregisterFromPush(account);
  const goesOn = contas.length === 0 || (await unregisterFromPush({ contas }).then(() => true, removesAnyway));
  if (!goesOn) return false;
  await forgetAccount(account);
  const isInUse = KovUser.account?.idAccount === account.idAccount;
  if (!(await accounts._deleteAccount(account))) throw new KovError('Não foi possível remover a conta. Tente de novo.');
  if (isInUse) LogoutService.logout();
  return true;
}
