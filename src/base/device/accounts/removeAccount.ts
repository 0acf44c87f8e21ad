import { LogoutService } from '@/base/login';
import { BiometryManager } from '@/base/login/biometry/BiometryManager';
import { forgetSafeModeUser } from '@/base/login/safe-mode/users';
import { type AccountRecord, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { KovError } from '@/core/errors';
import { forgetCustomerSecrets } from '@/core/storage';
import { customerNumber, KovUser } from '@/core/user';
import { unlessRefused } from '@/journeys/task/wayOut';
import { unregisterFromPush } from '../operations';

/**
 * Removes an account from this device. Its push messages are stopped first, so that nobody else can read them. If the bank refuses
 * that, there are none to stop, for example because the account has been closed.
 */
export async function removeAccount(account: AccountRecord): Promise<true> {
  const client = accounts.findClientForAccount(account);
  const { contas } = accounts.normalizeAccountsToUnregisterFromPush(account);
  if (contas.length > 0) await unlessRefused(unregisterFromPush({ contas }), () => {});
  await forgetSafeModeUser(account);
  if (client) await forgetCustomerSecrets(client);
  const isInUse = KovUser.account?.idAccount === account.idAccount;
  if (!(await accounts._deleteAccount(account))) throw new KovError('Não foi possível remover a conta. Tente de novo.');
  // If the account is added again, biometric login is offered again.
  await BiometryManager.clearNumberOfBiometricAuthorizationRequests(customerNumber(client));
  if (isInUse) LogoutService.logout();
  return true;
}
