import type { ClientRecord } from '@/core/records/accounts';
import { KovRNSecureStorage } from '@/core/shell';
import { customerKey } from '@/core/user';
import { oneAtATime } from './text-store';

// The secure storage can't list its entries. So each customer has a single entry, which can be deleted as a whole.
const entryOf = (client?: ClientRecord) => `@CUSTOMER_SECRETS:${customerKey(client)}`;

/**
 * An unreadable entry counts as empty, because every secret in it can be requested again. It happens on Android: a new phone gets
 * the entries from a backup, but not the key with which they were encrypted.
 */
async function read(entry: string): Promise<Record<string, string | undefined>> {
  try {
    return { ...JSON.parse((await KovRNSecureStorage.get(entry)) ?? '{}') };
  } catch {
    return {};
  }
}

/** The secrets that are stored for one customer, by default the one who is logged in. */
export function customerSecrets(client?: ClientRecord) {
  if (!customerKey(client)) throw new Error('There is no customer to whom secrets could belong');
  const entry = entryOf(client);
  const put = (name: string, secret?: string) =>
    oneAtATime(entry, async () => KovRNSecureStorage.put(entry, JSON.stringify({ ...(await read(entry)), [name]: secret })));
  return {
    get: async (name: string) => (await oneAtATime(entry, () => read(entry)))[name],
    put: (name: string, secret: string) => put(name, secret),
    remove: (name: string) => put(name),
  };
}

export const forgetCustomerSecrets = (client: ClientRecord) =>
  oneAtATime(entryOf(client), () => KovRNSecureStorage.remove(entryOf(client)));
