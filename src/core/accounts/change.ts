import type { AccountRecord, ClientRecord } from '@/core/records';
import { KovUser } from '@/core/user';
import { findSaved } from './find';
import { storeClient } from './store';

// All of these resolve to whether the phone could store the change.

/**
 * Stores the client after one of its accounts has changed. The session must hold the stored record, never an older copy of it.
 */
export async function storeAccount(client: ClientRecord, account: AccountRecord): Promise<boolean> {
  if (KovUser.account?.idAccount === account.idAccount) KovUser.update(undefined, account);
  return storeClient(client);
}

/** Replaces the whole stored record by the given one. */
export async function replaceAccount(account: AccountRecord): Promise<boolean> {
  const client = findSaved(account)?.client;
  if (!client) return false;
  client.accounts = client.accounts.map((each) => (each.idAccount === account.idAccount ? account : each));
  return storeAccount(client, account);
}

/** Changes some members, based on their stored values, because the caller may hold an older copy. That copy is updated too. */
export async function changeAccount(
  account: AccountRecord,
  change: (stored: AccountRecord) => Partial<AccountRecord>,
): Promise<boolean> {
  const saved = findSaved(account);
  const changes = change(saved?.account ?? account);
  Object.assign(account, changes);
  if (!saved) return false;
  Object.assign(saved.account, changes);
  return storeAccount(saved.client, saved.account);
}
