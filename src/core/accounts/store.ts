import type { AccountRecord, ClientRecord } from '@/core/records';
import { KovLoggingUtil } from '@/core/shell';
import { persisted } from '@/core/storage';
import { idOf, memberOf, modeOf } from './identity';

const stored = persisted<ClientRecord[]>(
  '@ACCOUNT_MANAGER_STORE:clients',
  {
    initial: [],
    read: (text) => JSON.parse(text, readDigit).map(readStored),
    write: (clients) => JSON.stringify(clients, null, 2),
  },
  'device',
);

// Everybody shares the records in this list. The list itself is never changed, only replaced.
let list: ClientRecord[] | undefined;
let loading: Promise<void> | undefined;
let hasFailed = false;
/** The phone couldn't read the stored clients. They join the list as soon as it can. */
let isIncomplete = false;

/** If the phone can't read the clients the second time either, the list begins empty, so that customers can still log in. */
export function loadClients(): Promise<void> {
  loading ??= stored.load().then(
    (clients) => {
      if (isIncomplete) list = joined(clients, loadedClients());
      isIncomplete = false;
      list ??= clients; // unless it was cleared in the meantime
    },
    (error) => {
      loading = undefined; // so that the next call tries again
      if (!hasFailed) {
        hasFailed = true;
        throw error;
      }
      isIncomplete ||= !list;
      list ??= [];
    },
  );
  return loading;
}

/** What has been stored before, and what customers have changed since. */
function joined(before: ClientRecord[], since: ClientRecord[]): ClientRecord[] {
  for (const client of since) {
    const accounts = before.find(({ idClient }) => idClient === client.idClient)?.accounts ?? [];
    const isKnown = ({ idAccount }: AccountRecord) => client.accounts.some((account) => account.idAccount === idAccount);
    client.accounts = [...client.accounts, ...accounts.filter((account) => !isKnown(account))];
  }
  return [...before.filter(({ idClient }) => !since.some((client) => client.idClient === idClient)), ...since];
}

export const isDataLoaded = () => list !== undefined;
export const loadedClients = () => list ?? [];

/** Most recent login first. */
export function allClients(): ClientRecord[] {
  if (!list) throw new Error('Não existem dados de cliente carredados, é necessário executar loadClients() primeiro');
  return mostRecentFirst(list);
}

export const mostRecentFirst = <T extends { lastaccess?: Date }>(records: T[]): T[] =>
  [...records].sort((a, b) => (Number(b.lastaccess) || 0) - (Number(a.lastaccess) || 0));

// False if the phone couldn't store the change. Memory keeps it then, and the next write stores it.

export const storeClient = async (client: ClientRecord): Promise<boolean> => replace([...without(client), readDates(client)]);
export const removeClient = async (client: ClientRecord): Promise<boolean> => replace(without(client));

export async function clearClients(): Promise<boolean> {
  const before = list;
  const emptied: ClientRecord[] = [];
  const done = await replace(emptied);
  if (!done && list === emptied) list = before;
  return done;
}

const without = ({ idClient }: ClientRecord) => allClients().filter((client) => client.idClient !== idClient);

async function replace(clients: ClientRecord[]): Promise<boolean> {
  list = clients;
  try {
    if (isIncomplete) await loadClients();
    await stored.store(list);
    return true;
  } catch (error) {
    KovLoggingUtil.logEntry('accounts', `The list of accounts could not be stored: ${error}`);
    return false;
  }
}

/** Clients that were stored as JSON come back with their dates as text. */
function readDates(client: ClientRecord): ClientRecord {
  for (const record of [client, ...client.accounts]) {
    if (record.lastaccess) record.lastaccess = new Date(record.lastaccess);
  }
  return client;
}

const readStored = (client: ClientRecord) => readDates({ ...client, accounts: (client.accounts ?? []).map(complete) });

/** Earlier versions stored only the record of the account's own mode, with the biometric token itself in it. */
function complete(given: Partial<AccountRecord>): AccountRecord {
  const stored: Partial<AccountRecord> = Object.fromEntries(Object.entries(given).filter(([, value]) => value !== null));
  const account: AccountRecord = {
    idAccount: '',
    menuItens: [],
    widgets: [],
    widgetsDefault: false,
    centrals: [],
    ...stored,
    accountPF: withoutToken(stored.accountPF),
    accountPJ: withoutToken(stored.accountPJ),
    accountNC: withoutToken(stored.accountNC),
  };
  return { ...account, idAccount: account.idAccount || idOf(account[memberOf(modeOf(account))] ?? {}) };
}

/** Earlier versions took the check digit for a number. They stored an "X" as null, and nobody could log in with "45678null". */
const readDigit = (name: string, value: unknown) => (value === null && name.endsWith('_digit') ? 'X' : value);

const withoutToken = <Record extends { biometry?: string }>(record?: Record) =>
  ({ ...record, ...(record?.biometry && { biometry: '******' }) }) as Record;
