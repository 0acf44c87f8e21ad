import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import type { AccountRecord, ClientRecord } from '@/core/records';
import { forgetToken } from './biometry';
import { findSaved } from './find';
import { showAccountsToPhone } from './phone';
import { removeClient, storeClient } from './store';

/** Deleting the last account also deletes its client. Resolves to whether the phone could store that. */
export async function deleteAccount(deleted: AccountRecord, clients?: ClientRecord[] | null): Promise<boolean> {
  const saved = findSaved(deleted, clients);
  if (!saved) return false;
  const { client, account } = saved;
  const before = client.accounts;
  client.accounts = before.filter((other) => other !== account);
  const done = await (client.accounts.length ? storeClient(client) : removeClient(client));
  if (!done) {
    // The phone couldn't delete it, so it goes back into the list, where the customer can try again.
    client.accounts = before;
    await storeClient(client);
    return false;
  }
  showAccountsToPhone();
  await forgetToken(account);
  EventBus.publish(LIRRA_CONSTANTS.CLIENT_LIST_CHANGED, {});
  return true;
}
