/*
 * Tests the account store as a whole, on top of a fake phone that records the account lists and
 * biometric tokens it is given. Each test starts with no clients and no session, logs customers in
 * through the insertOrUpdate functions, and then checks what the lookups return and what has
 * reached the phone. The returned clients are the stored records themselves, so some tests change
 * them directly to set up a case.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { EventBus } from '@/core/events';
import { installShell } from '@/core/shell';
import { KovUser } from '@/core/user';
import { type AccountPF, AccountUtil, AccountManagerPersistenceAS as store } from '.';
import { ana, bruno, fullPhone, padaria } from './testing';

const setAccountList = vi.fn();
/**
 * Maps the id under which the phone keeps a token to that token. A deleted token stays here as an
 * empty string.
 */
const savedTokens = new Map<string, string>();

beforeEach(async () => {
  installShell({
    KovRNPlatform: { OS: 'ios', getPlatform: () => 'ios' },
    KovRNAccountManager: { setAccountList },
    KovRNBiometry: {
      // The result must be true: on false, saveBiometry gives up before it marks the account.
      async saveBiometry({ account, token }: any) {
        savedTokens.set(account, token);
        return true;
      },
    },
  });
  // The mock and the map are shared by all tests, so calls and tokens of an earlier test would
  // otherwise be counted again.
  setAccountList.mockClear();
  savedTokens.clear();
  KovUser.clear();
  await store.loadClients();
  await store._clear();
});

describe('finding an account', () => {
  test('by the data that identifies it in each mode', async () => {
    await store.insertOrUpdateClient(ana);
    await store.insertOrUpdateClientPJ(padaria);
    await store.insertOrUpdateClientNC(bruno);
    await store.insertOrUpdateClientAAI({ chaveCliente: 'MII77', mci: 300, nomeCliente: 'Carla' });

    // Pairs of a lookup and the mode of the account it must find, or undefined for none. The last
    // row matters because accounts of other modes have no cpf: without the check for absent keys,
    // undefined would equal undefined and match one of them.
    const found = [
      [store.getAccountByBranchAndNumber('1234-5', '67890-X', '1'), 'PF'],
      [store.getAccountByBranchAndNumber(1234, 67890, 1), 'PF'],
      [store.getAccountByBranchAndNumber('1234', '67890', 2), undefined],
      [store.getAccountByEnterpriseKey('KE100001'), 'PJ'],
      [store.getAccountByEnterpriseKey(''), undefined],
      [store.getAccountPjByMci(100, 900), 'PJ'],
      [store.getAccountPjByMci('100', 900), undefined],
      [store.getAccountByCpf('12345678909'), 'NC'],
      [store.getAccountByCpf(undefined as any), undefined],
    ] as const;
    expect(found.map(([account]) => account && AccountUtil._getAccountMode(account))).toEqual(found.map(([, mode]) => mode));
    expect(store.getAllAccounts().map(AccountUtil._getAccountMode)).toEqual(['PF', 'PJ', 'NC', 'AAI']);
    // The PF filter keeps every client without mciPJ, so the customers of the modes NC (200) and
    // AAI (300) are included.
    expect(store.getAllClient({ PF: true }).map(({ mci }) => mci)).toEqual([100, 200, 300]);
    expect(store.getAllClient({ PJ: true }).map(({ mciPJ }) => mciPJ)).toEqual([900]);
    expect(store.getAllClient({})).toEqual([]);
  });
});

describe('a login', () => {
  test('takes over the account if it was stored before its customer number was known, but no other one', async () => {
    await store.insertOrUpdateClient({ ...ana, mci: 0 });
    await store.insertOrUpdateClient({ ...ana, mci: 0, nomeCliente: 'Rui', conta: '11111-1' });
    // Index 1 is Ana's account at this point. The preference shows below that her record was taken
    // over and not created anew.
    await store.setPreferenceForAccount(store.getAllAccounts()[1], 'simpleHome', true);
    await store.insertOrUpdateClient(ana);
    const listed = () => store.getAllAccounts().map(({ nickname, mci, preferences }) => [nickname, mci, preferences?.simpleHome]);
    expect(listed()).toEqual([
      ['Rui', 0, undefined],
      ['Ana', 100, true],
    ]);
    await store.insertOrUpdateClient({ ...ana, mci: 300, nomeCliente: 'Rui', conta: '11111-1' });
    // No client with number 0 is left once both accounts have been taken over.
    expect(store.getAllClient().map(({ mci }) => mci)).toEqual([100, 300]);
  });

  test('creates the account, and later updates it with the response', async () => {
    await store.insertOrUpdateClient({ ...ana, tipoConta: 17, pilotAppsList: ['PIX'] });
    const account = store.getAllClient()[0].accounts[0];
    // The numeric type 17 is stored as text. Branch and number are split from their check digits,
    // which are numbers except for the letter X.
    expect(account).toMatchObject({
      accountType: '17',
      nickname: 'Ana',
      accountPF: { branch: 1234, branch_digit: 5, number: 67890, number_digit: 'X', holder: 1 },
      menuItens: [],
      widgetsDefault: true,
    });
    expect(account.widgets.map(({ identifier }) => identifier)).toEqual(['balance', 'card', 'goals']);

    await store.updateAccountBiometry('1234-5', '67890-X', 1, 'secret');
    // The branch now comes without a hyphen, yet it must be recognized as the same 1234 with digit
    // 5. The type 1 is padded to '01'.
    const client = await store.insertOrUpdateClient({ ...ana, nomeCliente: 'Ana Lima', agencia: '12345', tipoConta: 1 });
    expect(store.getAllAccounts()).toHaveLength(1);
    expect(client).toMatchObject({ nickname: 'Ana Lima', accountType: '01', pilot: ['PIX'] });
    // The account holds only the mask, never 'secret', and both the mask and the pilot outlast the
    // second login.
    expect(client.accounts[0]).toMatchObject({ accountPF: { biometry: '******' }, pilotList: [{ desc: 'PIX' }] });
  });

  test('records when the account was last used', async () => {
    const contas = [{ dependenciaOrigem: '12345', numeroContratoOrigem: '34-7', titularidade: 1 }];
    await store.insertOrUpdateClient(ana);
    await store.insertOrUpdateClientPJ(padaria);
    expect(await store.updateLastAccessPJ('KE100001', true, contas)).toBe(true);
    // The company logged in after Ana but comes first, because it has the most recent access.
    const company = store.getAllClient()[0];
    expect(company).toMatchObject({ mciPJ: 900, contas, accounts: [{ accountPJ: { newId: true } }] });

    await store.updateLastAccessPJ('KE100001', false);
    // The object fetched before the call shows the change, so the stored record is updated in
    // place.
    expect(company.contas).toBeUndefined();
    expect(company.accounts[0].accountPJ.newId).toBe(true);

    expect(await store.updateLastAccess('1234-5', '99999-9', 1)).toBe(false);
    // This also covers the two company updates above: they don't send the list to the phone
    // either.
    expect(setAccountList).not.toHaveBeenCalled();
    await store.updateLastAccess('12345', '67890X', 1, false);
    // Arrays must have equal lengths in toMatchObject, so the list contains Ana's account but not
    // the company's.
    expect(setAccountList.mock.calls[0][0]).toMatchObject([{ mci: 100, nickname: 'Ana', branch: 1234, number_digit: 'X' }]);
  });

  test('of a company may tell the phone to take a new identifier, which later logins keep', async () => {
    await store.insertOrUpdateClientPJ({ ...padaria, newId: true }, true);
    await store.insertOrUpdateClientPJ({ ...padaria, newId: false }, true);
    expect(store.getAccountByEnterpriseKey('KE100001')?.accountPJ.newId).toBe(true);
  });

  test('stores records one by one, and stops at the first that fails', async () => {
    // The getter throws as soon as the account number is read, which makes the second of three
    // records fail. Its own mci, 101, would show up in the list if it were stored after all.
    const broken = {
      ...ana,
      agencia: undefined,
      mci: 101,
      get conta(): string {
        throw new Error('No account');
      },
    } as any;
    await expect(store.persisteAllAccounts([{ ...padaria, biometry: 'token' }, broken, ana])).rejects.toThrow('No account');
    // The company stored before the failure stays, and so does its token. Ana comes after the
    // broken record and is never reached.
    expect(store.getAllClient().map(({ mciPJ }) => mciPJ)).toEqual([900]);
    expect(savedTokens).toEqual(new Map([['KE100001', 'token']]));
  });
});

describe('a company', () => {
  // Digit and holder are fixed, so two sub-accounts can differ only in branch, branch digit and
  // number.
  const sub = (branch: number, branch_digit: number, number: number): AccountPF => ({
    branch,
    branch_digit,
    number,
    number_digit: 7,
    holder: 1,
  });

  test('distinguishes sub-accounts whose numbers only look the same when joined', async () => {
    await store.insertOrUpdateClientPJ(padaria);
    // Joined without separators, 1, 2, 34 and 12, 3, 4 both read 1234. The third call repeats the
    // second and must add nothing.
    for (const each of [sub(1, 2, 34), sub(12, 3, 4), sub(12, 3, 4)]) await store.appendSubAccountOnAccountPJ(each, padaria);
    // This is the second sub-account again, now as a login writes it, so the list must still have
    // two entries.
    const conta = { dependenciaOrigem: '12-3', numeroContratoOrigem: '4-7', titularidade: 1 };
    await store.insertOrUpdateClientPJ({ ...padaria, conta });
    expect(store.getAccountByEnterpriseKey('KE100001')?.accountPJ.accounts).toEqual([sub(1, 2, 34), sub(12, 3, 4)]);

    await store.updateSubAccountFromAccountPJ({ ...sub(12, 3, 4), segment: 'MPE' }, 'KE100001');
    expect(await store.getSubAccountFromAccountPJ(sub(12, 3, 4), 'KE100001')).toMatchObject({ segment: 'MPE' });
    expect(await store.getSubAccountFromAccountPJ(sub(12, 3, 5), 'KE100001')).toBeUndefined();
  });

  test('turns off push messages for all sub-accounts of the deleted key, including those of its last login', async () => {
    const client = await store.insertOrUpdateClientPJ(padaria);
    const [first] = client.accounts;
    // The idAccountPJ is needed, since an account without it would be taken for a PF account.
    const second = { ...first, idAccount: 'J2', nickname: 'Filial', accountPJ: { idAccountPJ: 'J2', accounts: [sub(5, 6, 78)] } };
    // Pushing into the stored client makes the new account findable by its idAccount.
    client.accounts.push(second);
    // Only the sub-account of J2 is expected, not those of the other account of the same client.
    expect(store.normalizeAccountsToUnregisterFromPush(second).contas).toMatchObject([
      { agencia: '5-6', conta: '78-7', titularidade: 1, mci: 100, mciPJ: 900, nomeCliente: 'Filial' },
    ]);

    // Without a hyphen the last character is the check digit: '1234X' becomes 1234-X and '5678'
    // becomes 567-8.
    client.contas = [{ dependenciaOrigem: '1234X', numeroContratoOrigem: '5678', titularidade: 2 }];
    expect(store.normalizeAccountsToUnregisterFromPush(first).contas).toMatchObject([
      { agencia: '1234-X', conta: '567-8', titularidade: 2 },
    ]);
  });
});

test("the data for the native app identifies every kind of account, and is empty for one that isn't stored", async () => {
  const [person] = (await store.insertOrUpdateClient(ana)).accounts;
  const [holder] = (await store.insertOrUpdateClientNC({ ...bruno, agencia: '4321-0', conta: '55-5' })).accounts;
  expect(store.normalizeAccount(person)).toMatchObject({ agencia: '1234-5', conta: '67890-X', segmento: 'PESSOA_FISICA' });
  expect(store.normalizeAccountsToUnregisterFromPush(holder).contas).toMatchObject([
    { agencia: '4321-0', conta: '55-5', mci: 200 },
  ]);
  // All other data still matches, but the stored record is looked up by idAccount alone.
  expect(store.normalizeAccount({ ...person, idAccount: 'gone' })).toBeUndefined();
});

test('check digits are only corrected for the same branch and number', () => {
  const child = { branch: 1234, branch_digit: 1, number: 67890, number_digit: 1 } as const;
  // Copies are passed so that child keeps its digits of 1 for the next check.
  expect(store.updateAccountDigit({ ...child }, '1234-5', '678902')).toMatchObject({ branch_digit: 5, number_digit: 2 });
  // The number matches but branch 1235 doesn't, so neither digit changes.
  expect(store.updateAccountDigit({ ...child }, '1235-5', '67890-2')).toEqual(child);
});

test('a deletion is announced after it has been stored; deleting the last account also deletes its client', async () => {
  const changed = vi.fn();
  EventBus.subscribe('CLIENT_LIST_CHANGED', 'test', changed);
  await store.insertOrUpdateClient(ana);
  const client = await store.insertOrUpdateClient({ ...ana, conta: '11111-1' });
  // Both accounts belong to one client because the logins share the same customer number.
  const [second, first] = client.accounts;
  await store.updateNativeBiometricToken(first, 'token');

  expect(await store._deleteAccount(first)).toBe(true);
  expect(store.getAllAccounts().map(({ idAccount }) => idAccount)).toEqual([second.idAccount]);
  expect(setAccountList.mock.calls.at(-1)?.[0]).toHaveLength(1);
  expect(changed).toHaveBeenCalledTimes(1);
  // The token is deleted by saving an empty one under the same id.
  expect([...savedTokens.values()]).toEqual(['']);

  // From here storing fails until makeRoom is called. The deletion then puts the account back and
  // returns before the event is published, so the count stays at 1 and the same record can be
  // deleted again later.
  const makeRoom = fullPhone();
  expect(await store._deleteAccount(second)).toBe(false);
  expect(changed).toHaveBeenCalledTimes(1);
  makeRoom();
  expect(await store._deleteAccount(second)).toBe(true);
  expect(store.getAllClient()).toEqual([]);
});
