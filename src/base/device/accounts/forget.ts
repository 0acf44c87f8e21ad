import { BiometryManager } from '@/base/login/biometry/BiometryManager';
import { withoutHyphen } from '@/base/login/flow/credentials';
import { forgetSafeModeUser } from '@/base/login/safe-mode/users';
import { forgetKovCode } from '@/base/security/kov-code/kov-code';
import { type AccountRecord, AccountManagerPersistenceAS as accounts, type NormalizedAccount } from '@/core/accounts';
import { KovClipboard } from '@/core/files';
import { KovRNFiles } from '@/core/shell';
import { forgetCustomerSecrets, forgetEntries } from '@/core/storage';
import { withoutCheckDigit } from '@/core/text';
import { customerKey, customerNumber, onLoginEnd } from '@/core/user';

// What the phone forgets of a customer. What the app only has in memory is forgotten at the logout by itself.

/** What others could find who use the phone next: the number of a card in the clipboard, and shared receipts. */
function forgetTraces() {
  KovClipboard.forgetCardNumber().catch(() => {});
  KovRNFiles.forgetShared().catch(() => {});
}

/** Forgets what was copied and shared. Also right now, because the app may have been closed without a logout. */
export function forgetAtLoginEnd() {
  forgetTraces();
  onLoginEnd(forgetTraces);
}

/** Some features store what belongs to an account under "1234-45678", others under "12345_456789". */
const namesOf = ({ agencia, conta }: NormalizedAccount) =>
  agencia ? [[agencia, conta].map(withoutCheckDigit).join('-'), [agencia, conta].map(withoutHyphen).join('_')] : [];

/** For an account that is about to be removed. The customer's own data stay as long as another account of theirs is on the phone. */
export async function forgetAccount(account: AccountRecord): Promise<void> {
  const { contas } = accounts.normalizeAccountsToUnregisterFromPush(account);
  await forgetSafeModeUser(account);
  await forgetEntries([account.idAccount, ...contas.flatMap(namesOf)]);

  const client = accounts.findClientForAccount(account);
  if (!client) return;
  // If the account is added again, the fingerprint is offered again.
  await BiometryManager.clearNumberOfBiometricAuthorizationRequests(customerNumber(client)).catch(() => {});
  if (client.accounts.length > 1) return;
  await forgetKovCode(customerNumber(client));
  await forgetCustomerSecrets(client);
  await forgetEntries([customerKey(client), customerNumber(client)]);
}
