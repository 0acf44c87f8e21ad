import type { AccountRecord, ClientRecord } from '@/core/records';
import { KovUser } from '@/core/user';
import { findSaved } from './find';
import { writeClient } from './store';

// All of these answer whether the phone has stored the change.

/** Stores the client after a change of the account. The session holds the stored record, never an older copy of it. */
export async function writeAccount(client: ClientRecord, account: AccountRecord): Promise<boolean> {
  if (KovUser.account?.idAccount === account.idAccount) KovUser.update(undefined, account);
  return writeClient(client);
}

/** Puts the given record, whole, in place of the stored one. */
export async function replaceAccount(account: AccountRecord): Promise<boolean> {
  const client = findSaved(account)?.client;
  if (!client) return false;
  client.accounts = client.accounts.map((each) => (each.idAccount === account.idAccount ? account : each));
  return writeAccount(client, account);
}

/** Changes some members, starting from their stored values: the caller may hold an older copy, which changes too. */
export async function changeAccount(
  account: AccountRecord,
  change: (stored: AccountRecord) => Partial<AccountRecord>,
): Promise<boolean> {
  const saved = findSaved(account);
  const changes = change(saved?.account ?? account);
  Object.assign(account, changes);
  if (!saved) return false;
  Object.assign(saved.account, changes);
  return writeAccount(saved.client, saved.account);
}
