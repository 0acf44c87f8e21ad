import type { CompanyAccount } from '@/core/records';
import { storeAccount } from './change';
import { find } from './find';
import { type AccountIdentity, memberOf } from './identity';
import { showAccountsToPhone } from './phone';

/** Records a login to the account. Returns whether it could be stored; an account that isn't in the store is not added. */
export async function touch(identity: AccountIdentity, newId?: unknown, contas?: CompanyAccount[]): Promise<boolean> {
  const found = find(identity);
  if (!found) return false;
  const { client, account } = found;
  client.lastaccess = new Date();
  if (identity.mode === 'PF') {
    account.lastaccess = client.lastaccess;
    client.newId = newId;
  } else if (newId === true) {
    Object.assign(account[memberOf(identity.mode)] ?? {}, { newId });
  }
  if (identity.mode === 'PJ') client.contas = contas;
  const done = await storeAccount(client, account);
  if (identity.mode === 'PF') showAccountsToPhone();
  return done;
}
