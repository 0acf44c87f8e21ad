import type { AccountRecord, ClientRecord } from '@/core/records';
import { type AccountIdentity, same } from './identity';
import { subAccountsOf } from './numbers';
import { allClients, mostRecentFirst } from './store';

type Clients = ClientRecord[] | null;

/**
 * The first account that passes the test, with its client. Without `clients` it searches all stored ones, most recent login
 * first.
 */
export function findWhere(test: (account: AccountRecord) => boolean, clients?: Clients) {
  for (const client of clients ?? allClients()) {
    const account = client.accounts.find(test);
    if (account) return { client, account };
  }
}

export const find = (identity: AccountIdentity, clients?: Clients) => findWhere((account) => same(account, identity), clients);

/** Finds the stored record even if the caller holds a copy of it. */
export const findSaved = ({ idAccount }: AccountRecord, clients?: Clients) =>
  findWhere((account) => account.idAccount === idAccount, clients);

/** A copy of the company's account with the sub-accounts that its key opens. */
export function findCompany(enterpriseKey: string | undefined, clients?: Clients): AccountRecord | undefined {
  const found = find({ mode: 'PJ', enterpriseKey }, clients);
  if (!found) return undefined;
  const { client, account } = found;
  return { ...account, accountPJ: { ...account.accountPJ, accounts: subAccountsOf(client, account) } };
}

/** Copies of all accounts, most recent login first, each with its client's number and last login. */
export const allAccounts = (clients?: Clients): AccountRecord[] =>
  mostRecentFirst(
    (clients ?? allClients()).flatMap(({ mci, lastaccess, accounts }) =>
      mostRecentFirst(accounts).map((account) => ({ ...account, mci, lastaccess })),
    ),
  );
