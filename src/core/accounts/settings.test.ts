/*
 * Checks that changes to one account's preferences, pilots, menu, widgets and fingerprint marker
 * reach the store and, where it matters, the account in use. Before each test the store is
 * emptied, Ana logs in and her account becomes the current one. The tests then change it through
 * the store, often by way of copies, and read it back from the store or from `KovUser`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { installShell } from '@/core/shell';
import { QelParametersPersistenceAS } from '@/core/storage';
import { KovUser } from '@/core/user';
import { type AccountRecord, AccountManagerPersistenceAS as store } from '.';
import { ana, bruno, fullPhone, padaria } from './testing';

let account: AccountRecord;

beforeEach(async () => {
  KovUser.clear();
  // Loading has to come first, because a login is rejected while no list is loaded. Clearing then
  // removes what the previous test stored.
  await store.loadClients();
  await store._clear();
  const client = await store.insertOrUpdateClient(ana);
  [account] = client.accounts;
  KovUser.update(client, account);
});

test('changes made through older copies are all kept, in the store and in the current account', async () => {
  const [copy] = store.getAllAccounts();
  // Taken before the first change, so this copy knows nothing of `showBalanceValuesOnHome`. If the
  // store saved copies whole, the write through it would lose that preference.
  const older = { ...copy };
  await store.setPreferenceForAccount(copy, 'showBalanceValuesOnHome', false);
  await store.setPreferenceForAccount(older, 'simpleHome', true);
  await store.updateAccount({ ...account, nickname: 'Aninha' });

  const expected = { nickname: 'Aninha', preferences: { showBalanceValuesOnHome: false, simpleHome: true } };
  expect(store.getAllAccounts()[0]).toMatchObject(expected);
  expect(KovUser.account).toMatchObject(expected);
});

test('pilots are found by any of their names, case-sensitively', async () => {
  const name = 'CDC_BACEN_4790';
  const record = { desc: '', nomeAplicativo: '', textoUrlPadrao: '' };
  // Lists can hold plain strings, records and empty entries, and the list itself can be null. A
  // record matches by `desc` or by `nomeAplicativo`.
  const cases = [
    [[name], true],
    [[{ ...record, desc: name }], true],
    [[null, '', { ...record, nomeAplicativo: name }], true],
    [[name.toLowerCase()], false],
    [null, false],
  ] as const;
  for (const [pilotList, expected] of cases) expect(store.isFeaturePilot(name, { ...account, pilotList } as any)).toBe(expected);
  // The two texts are equal here, yet an empty name must not count as a pilot.
  expect(store.isFeaturePilot('', { ...account, pilotList: [''] })).toBe(false);

  // One pilot comes as a string and one as an object. The string also serves as its own standard
  // text, while 'PIX' brings its own texts.
  await store.updatePilotAppsList([name, { pilotoApp: 'PIX', standardURLText: 'Pix', deviationURLText: 'NewPix' }], account);
  expect(KovUser.account?.pilotList).toMatchObject([
    { desc: name, textoUrlPadrao: name },
    { nomeAplicativo: 'PIX', textoUrlPadrao: 'Pix', textoUrlDesvio: 'NewPix' },
  ]);
  // With no account in use, `isFeaturePilot` has nothing to look at and says false. `isAppPilot`
  // still finds 'PIX' on Ana's stored account.
  KovUser.clear();
  expect([store.isFeaturePilot('PIX'), store.isAppPilot('PIX'), store.isAppPilot('TED')]).toEqual([false, true, false]);
});

test("a company login's pilots are stored with the company's account", async () => {
  const [company] = (await store.insertOrUpdateClientPJ(padaria, true)).accounts;
  await store.updatePilotAppsList(['LOTE'], company);
  // A list that isn't an array must leave 'LOTE' in place.
  await store.updatePilotAppsList(undefined as any, company);
  expect(store.isFeaturePilot('LOTE', store.getAccountByEnterpriseKey('KE100001'))).toBe(true);
});

test('uses of menu items are counted; a menu in the older format is replaced entirely', async () => {
  const entry = { idMenuItem: '7', code: 'PG', desc: 'Pagar', action: 'tela/Pagar' };
  const item = await store.createMenuItem(account, entry);
  // Creating the item counts as its first use, so this one makes `hitCount` 2.
  await store.updateMenuItem(store.getAllAccounts()[0], item);
  // Leaves the menu alone, since its one entry has a code.
  await store.deleteAccountMenuItens(account);
  expect(KovUser.account?.menuItens).toEqual([{ ...entry, hitCount: 2 }]);

  // One entry without a code is enough to empty the list, including entry '7', which has one.
  await store.createMenuItem(account, { ...entry, idMenuItem: '8', code: undefined });
  await store.deleteAccountMenuItens(account);
  expect(store.getSavedAccount(account)?.menuItens).toEqual([]);
});

test('the default widgets depend on the home and the kind of account', async () => {
  const names = (list: { identifier: string }[]) => list.map(({ identifier }) => identifier).join(' ');
  // The changes stay on `account` and add up: the call with `simpleHome` still has account type
  // '17', so it also shows that the simple home takes precedence.
  const reset = (changes: Partial<AccountRecord>) => names(store.resetWidgetsList(Object.assign(account, changes)));
  expect(reset({})).toBe('balance card loans insurance benefits facilities shopping');
  // Moves shopping ahead of benefits and facilities. The parameter is the text 'true', not a
  // boolean.
  QelParametersPersistenceAS.qelParameters = { ENABLE_WD_OLD_ORDER: 'true' };
  expect(reset({})).toBe('balance card loans insurance shopping benefits facilities');
  expect(reset({ accountType: '17' })).toBe('balance card goals');
  expect(reset({ preferences: { simpleHome: true } })).toBe('balance card');
  expect(account.widgetsDefault).toBe(true);

  const [copy] = store.getAllAccounts();
  // The last reset left 'balance card', so 'card' remains. Both the caller's copy and the stored
  // record must show it.
  await store.replaceWidgetsForAccount(copy, copy.widgets.slice(1));
  for (const each of [copy, store.getSavedAccount(copy)]) {
    expect([names(each?.widgets ?? []), each?.widgetsDefault]).toEqual(['card', false]);
  }
});

test('a fingerprint token stays on the phone, and the account only records that there is one', async () => {
  // Stands in for the phone's biometry module, which turns down the token 'refused' and accepts
  // others.
  const saveBiometry = vi.fn(async ({ token }: any) => token !== 'refused');
  installShell({ KovRNBiometry: { saveBiometry } });
  const marker = () => store.getAllAccounts()[0].accountPF.biometry;

  await store.updateAccountBiometry('1234-5', '67890-X', 1, 'refused');
  // Empty numbers belong to no account, so this token must not set a marker either.
  await store.updateAccountBiometry('', '', '', 'secret');
  expect(marker()).toBeUndefined();
  await store.updateNativeBiometricToken(account, 'secret');
  expect(marker()).toBe('******');
  expect(JSON.stringify({ ...localStorage })).not.toContain('secret');
  // An empty token removes the fingerprint: the marker becomes empty, and the phone gets the empty
  // token under branch, number and holder without check digits.
  await store.updateAccountBiometry('1234-5', '67890-X', 1, '');
  expect(marker()).toBe('');
  expect(saveBiometry).toHaveBeenLastCalledWith({ account: '1234-67890-1', token: '' });

  await store.insertOrUpdateClientNC({ ...bruno, agencia: '4321-0', conta: '55-5' });
  // Bruno has no current account of his own, so he is found by the branch and number in his
  // `accountNC`.
  await store.updateAccountBiometry('4321-0', '55-5', 1, 'secret');
  expect(store.getAccountByCpf(bruno.cpf)?.accountNC.biometry).toBe('******');

  const makeRoom = fullPhone();
  expect(await store.updateNativeBiometricToken(account, 'secret')).toBe(false);
  // The phone's last call before this was Bruno's 'secret'. An empty token now shows that Ana's
  // was withdrawn again once her marker couldn't be stored.
  expect([store.getSavedAccount(account)?.accountPF.biometry, saveBiometry.mock.lastCall?.[0].token]).toEqual(['', '']);
  makeRoom();

  // An error of the phone's module reaches the caller, unlike a failed write, which gives false.
  saveBiometry.mockRejectedValue(new Error('locked'));
  await expect(store.updateNativeBiometricToken(account, 'secret')).rejects.toThrow('locked');
});
