/*
 * Checks how the client list survives restarts, unreadable or older data, and failing reads and
 * writes. The store keeps its state in module variables, so each test imports it afresh through
 * `start`, while localStorage lives on between two starts within a test. Some tests put JSON under
 * `key` themselves to play data from before, and most compare what the store holds in memory with
 * what was written.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import './AccountManagerPersistenceAS'; // the first import takes long, and would count towards the first test's time limit
import { ana, bruno, fullPhone, padaria } from './testing';

const key = '@ACCOUNT_MANAGER_STORE:clients';
const storedNames = () => JSON.parse(localStorage.getItem(key) ?? '[]').map((client: any) => client.nickname);

/** A fresh start of the application, with nothing loaded. */
async function start() {
  // Without this, the import would return the modules already in use, with their list loaded and
  // any failed read remembered.
  vi.resetModules();
  return (await import('.')).AccountManagerPersistenceAS;
}

beforeEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

test('before the accounts are loaded, only the questions whether there are any can be answered', async () => {
  const store = await start();
  const message = /executar loadClients\(\) primeiro/;
  expect([store.isDataLoaded(), store.getLoadedClientList()]).toEqual([false, []]);
  expect(() => store.getAllAccounts()).toThrow(message);
  expect(() => store.isFeaturePilot('PIX')).toThrow(message);
  await expect(store.insertOrUpdateClient(ana)).rejects.toThrow(message);
  // The question whether accounts are loaded comes before any look at the list, so even an empty
  // one is rejected.
  await expect(store.updatePilotAppsList([], { accountPF: {} } as any)).rejects.toThrow(message);
});

test('accounts are restored at the next start, the last used one first', async () => {
  const before = await start();
  await before.loadClients();
  // The first two logins share `mci` 100 and so become one client with two accounts. The third has
  // a client of its own.
  for (const login of [ana, { ...ana, conta: '11111-1' }, { ...ana, mci: 300, agencia: '4321-0' }]) {
    await before.insertOrUpdateClient(login);
  }
  await before.updateLastAccess('1234-5', '11111-1', 1);

  const store = await start();
  await store.loadClients();
  // Clients are ordered before their accounts: 67890 precedes client 300's account because it
  // belongs to the client used last.
  expect(store.getAllAccounts().map(({ mci, accountPF }) => [mci, accountPF.branch, accountPF.number])).toEqual([
    [100, 1234, 11111],
    [100, 1234, 67890],
    [300, 4321, 67890],
  ]);
  // JSON holds the date as text, so it has to be turned back into a Date on loading.
  expect(store.getAllAccounts()[0].lastaccess).toBeInstanceOf(Date);
});

test('unreadable data is kept aside and not overwritten', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // JSON that was cut off in the middle, so parsing it fails.
  localStorage.setItem(key, '[{"idClient":"PF-1","acc');
  const store = await start();
  await store.loadClients();
  await store.insertOrUpdateClient(ana);
  expect(storedNames()).toEqual(['Ana']);
  // Looks through all values, since the key under which the text is kept doesn't matter here.
  expect(Object.values({ ...localStorage })).toContain('[{"idClient":"PF-1","acc');
});

test('an account stored by an earlier version still works, and its token is removed from the storage with the next write', async () => {
  // The account has neither an `idAccount` nor records for the other modes. Loading takes the id
  // '111' from `accountNC` and fills in the rest.
  const accountNC = { idAccountNC: '111', cpf: '111', biometry: 'the token' };
  localStorage.setItem(key, JSON.stringify([{ idClient: 'NC-1', accounts: [{ nickname: 'Rui', accountNC }] }]));
  const store = await start();
  await store.loadClients();
  expect(store.getAllAccounts()).toMatchObject([{ idAccount: '111', accountPF: {}, accountPJ: {}, widgets: [] }]);
  await store.updateAccount({ ...store.getAllAccounts()[0], nickname: 'Ruizinho' });
  expect(localStorage.getItem(key)).toContain('Ruizinho');
  // Loading replaces the token in memory only. The storage still holds it until a write replaces
  // the whole list.
  expect(localStorage.getItem(key)).not.toContain('the token');
});

test('an earlier version stored null for a check digit "X" and for missing lists', async () => {
  const accountPF = { idAccountPF: '1', branch: 1234, branch_digit: 5, number: 45678, number_digit: null, holder: 1 };
  const accountPJ = { idAccountPJ: 'K1', enterpriseKey: 'K1', accounts: [accountPF] };
  // The same digits appear once directly and once inside a company's list, because the "X" must be
  // restored at any depth.
  localStorage.setItem(key, JSON.stringify([{ idClient: 'PF-1', accounts: [{ accountPF, menuItens: null }, { accountPJ }] }]));
  const store = await start();
  await store.loadClients();
  const digits = { branch_digit: 5, number_digit: 'X' };
  expect(store.getAllAccounts()).toMatchObject([{ accountPF: digits, menuItens: [] }, { accountPJ: { accounts: [digits] } }]);
});

test("customers can log in on a phone that can't read its accounts, and it keeps them", async () => {
  vi.spyOn(console, 'info').mockImplementation(() => {});
  const other = { idAccount: 'other' };
  localStorage.setItem(
    key,
    JSON.stringify([
      { idClient: 'PF-1', nickname: 'Rui' },
      { idClient: 'PF-100', accounts: [other] },
    ]),
  );
  const getItem = () => {
    throw new Error('Not now');
  };
  // Only reading fails. Writing would work, so nothing but the store itself keeps the login from
  // replacing the unread clients.
  vi.stubGlobal('localStorage', { getItem, setItem: localStorage.setItem.bind(localStorage) });
  const store = await start();
  await expect(store.loadClients()).rejects.toThrow('Not now');
  // The second failure is not reported: the list begins empty, and the login below can go ahead.
  await store.loadClients();
  await store.insertOrUpdateClient(ana);
  expect(store.getAllAccounts()).toMatchObject([{ nickname: 'Ana' }]);
  vi.unstubAllGlobals();
  // The storage is as it was, without Ana's login. The second client was stored without a
  // nickname, hence undefined.
  expect(storedNames()).toEqual(['Rui', undefined]);
  // Reading works again, so this write first fetches the stored clients and joins them with those
  // in memory.
  expect(await store.updateLastAccess('1234-5', '67890-X', 1)).toBe(true);
  expect(storedNames()).toEqual(['Rui', 'Ana']);
  // Ana's login and the stored 'PF-100' are the same client. Her account goes first and `other` is
  // kept behind it; Rui's client has no accounts to list.
  expect(store.getAllAccounts()).toMatchObject([{ nickname: 'Ana' }, other]);
});

test('a failed write reports it, and the next one also stores the earlier change', async () => {
  const store = await start();
  await store.loadClients();
  const client = await store.insertOrUpdateClient(ana);
  const makeRoom = fullPhone();
  expect(await store.updateAccount({ ...client.accounts[0], nickname: 'Aninha' })).toBe(false);
  // A clear that can't be stored is undone in memory too, or the check below would find no
  // account.
  expect(await store._clear()).toBe(false);
  expect(store.getAllAccounts()[0].nickname).toBe('Aninha');

  makeRoom();
  // A write stores the whole list, so Bruno's login also brings Ana's new nickname to the storage.
  // Her client stays at index 0, as a stored client goes to the end.
  await store.insertOrUpdateClientNC(bruno);
  expect(JSON.parse(localStorage.getItem(key) ?? '')[0].accounts[0].nickname).toBe('Aninha');
});

test('after simultaneous writes, memory and storage are the same', async () => {
  const store = await start();
  await store.loadClients();
  // None of the calls waits for the one before it. The clear stands between the logins, so only
  // the company may remain; Ana's client would show up below as undefined.
  await Promise.all([store.insertOrUpdateClient(ana), store._clear(), store.insertOrUpdateClientPJ(padaria)]);
  expect(store.getLoadedClientList().map(({ mciPJ }) => mciPJ)).toEqual([900]);
  // An earlier write that finished last would leave an older list here.
  expect(JSON.parse(localStorage.getItem(key) ?? '')).toMatchObject([{ mciPJ: 900 }]);
});
