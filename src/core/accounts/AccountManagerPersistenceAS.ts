/*
 * Gathers the account functions of this folder into one object for logins, lookups, changes and
 * deletions. Lookups by branch, key or customer number turn their arguments into an identity,
 * which is compared with the stored accounts. Changes find the stored record by its idAccount,
 * alter it and store the whole client, so callers may pass a copy.
 */
import type { AccountPF, AccountRecord, ClientRecord, CompanyAccount, LoginPF } from '@/core/records';
import { withoutCheckDigit } from '@/core/text';
import { KovUser } from '@/core/user';
import { saveBiometry, saveBiometryAt } from './biometry';
import { changeAccount, replaceAccount } from './change';
import { deleteAccount } from './deletion';
import { allAccounts, find, findCompany, findSaved } from './find';
import { personal } from './identity';
import { touch } from './last-access';
import { saveAAI, saveAll, saveNC, savePF, savePJ } from './login';
import { countMenuItem, createMenuItem, dropOldMenu, findAccountOfMenuItem } from './menu';
import { correctDigits, readCompanyAccounts, sameNumbers } from './numbers';
import { normalizeAccount, pushEntries, showAccountsToPhone } from './phone';
import { allPilots, isAppPilot, isFeaturePilot, replacePilots, updatePilots } from './pilots';
import { allClients, clearClients, isDataLoaded, loadClients, loadedClients, removeClient, storeClient } from './store';
import { addSubAccount, findSubAccount, replaceSubAccount } from './sub-accounts';
import { BT_WIDGETS, NC_WIDGETS, WIDGETS } from './tables';
import { defaultCentrals, replaceWidgets, resetWidgets, widgetRecords } from './widgets';

type Clients = ClientRecord[] | null;
type Text = string | number;

/**
 * The customers and accounts that have logged in on this device. The functions themselves live in the other files of this folder.
 */
export const AccountManagerPersistenceAS = {
  loadClients,
  isDataLoaded,
  getLoadedClientList: loadedClients,
  /** Without a filter it returns everybody; with one, only the kinds that are true in it, so `{}` returns nobody. */
  getAllClient: (filter?: { PF?: boolean; PJ?: boolean } | null) =>
    filter ? allClients().filter(({ mciPJ }) => (mciPJ ? filter.PJ : filter.PF)) : allClients(),
  getAllAccounts: allAccounts,

  findClientForAccount: (account: AccountRecord, clients?: Clients) => findSaved(account, clients)?.client,
  // This is the stored record itself, whereas getAccountByEnterpriseKey and getAllAccounts return
  // copies.
  getSavedAccount: (account: AccountRecord) => findSaved(account)?.account,
  // Check digits are stripped and the holder becomes a number first, so '1234-5', '67890-X', '1'
  // finds the same account as 1234, 67890, 1.
  getAccountByBranchAndNumber: (branch: Text, number: Text, holder: Text) => find(personal(branch, number, holder))?.account,
  getAccountByEnterpriseKey: findCompany,
  // The numbers are compared strictly and without conversion: a stored 100 isn't found with '100',
  // and 0 matches nothing.
  getAccountPjByMci: (mciPF: Text, mciPJ: Text, clients?: Clients) => find({ mode: 'PJ', mciPF, mciPJ }, clients)?.account,
  getAccountByCpf: (cpf: string, clients?: Clients) => find({ mode: 'NC', cpf }, clients)?.account,
  // The first account with an idAccountPF stands for its client. If either client has none, the
  // result is false, so two clients without such an account don't count as equal.
  compareClientUsingBranchAccountAndHolder(a: ClientRecord, b: ClientRecord): boolean {
    const [one, other] = [a, b].map((client) => client?.accounts?.find(({ accountPF }) => accountPF?.idAccountPF)?.accountPF);
    return one !== undefined && other !== undefined && sameNumbers(one, other);
  },

  // Updates and deletions resolve to whether the phone could store the change.
  insertOrUpdateClient: (login: LoginPF, _?: unknown, __?: unknown) => savePF(login),
  insertOrUpdateClientPJ: savePJ,
  insertOrUpdateClientNC: saveNC,
  insertOrUpdateClientAAI: saveAAI,
  persisteAllAccounts: saveAll,
  updateAccount: replaceAccount,
  // Without a current client nothing is stored and the result is false.
  updateCurrentClient: async () => KovUser.currentClient !== undefined && storeClient(KovUser.currentClient),
  _writeClient: (client: ClientRecord, mode?: 'delete') => (mode === 'delete' ? removeClient(client) : storeClient(client)),
  _deleteAccount: deleteAccount,
  _clear: clearClients,

  /** Expects branch and number as the login returns them, always with their check digits. */
  updateLastAccess: (branch: string, number: string, holder: Text, newId?: unknown) =>
    touch(personal(withoutCheckDigit(branch), withoutCheckDigit(number), holder), newId),
  // Calling it without contas clears the client's stored list, while a false newId leaves an
  // earlier true in place.
  updateLastAccessPJ: (enterpriseKey: string, newId?: unknown, contas?: CompanyAccount[]) =>
    touch({ mode: 'PJ', enterpriseKey }, newId, contas),
  updateLastAccessNC: (cpf: string, newId?: unknown) => touch({ mode: 'NC', cpf }, newId),
  // The key is compared with enterpriseKey in accountAAI, although chaveCliente is what makes an
  // account AAI.
  updateLastAccessAAI: (enterpriseKey: string, newId?: unknown) => touch({ mode: 'AAI', enterpriseKey }, newId),

  _formatAccounts: readCompanyAccounts,
  appendSubAccountOnAccountPJ: addSubAccount,
  getSubAccountFromAccountPJ: async (sub: AccountPF, enterpriseKey: string) => findSubAccount(sub, enterpriseKey),
  updateSubAccountFromAccountPJ: replaceSubAccount,
  updateAccountDigit: correctDigits,

  isFeaturePilot,
  isAppPilot,
  _getAllPilotObjects: allPilots,
  replacePilotListForAccount: replacePilots,
  updatePilotAppsList: updatePilots,

  createMenuItem,
  updateMenuItem: countMenuItem,
  deleteAccountMenuItens: dropOldMenu,
  _findAccountForMenuItem: findAccountOfMenuItem,

  replaceWidgetsForAccount: replaceWidgets,
  resetWidgetsList: resetWidgets,
  _getDefaultWidgets: () => widgetRecords(WIDGETS),
  _getDefaultBTWidgets: () => widgetRecords(BT_WIDGETS),
  _getDefaultNCWidgets: () => widgetRecords(NC_WIDGETS),
  _getDefaultCentrals: defaultCentrals,

  // The other preferences come from the stored record: with { a: 1 } stored, setting b to 2 gives
  // { a: 1, b: 2 }. If the account isn't stored, only the caller's object changes and the result
  // is false.
  setPreferenceForAccount: (account: AccountRecord, name: string, value: unknown) =>
    changeAccount(account, ({ preferences }) => ({ preferences: { ...preferences, [name]: value } })),
  updateAccountNotificationStatus: (account: AccountRecord, notification: boolean) =>
    changeAccount(account, () => ({ notification })),
  // An empty theme falls back to the default too, because of || instead of ??.
  getAccountTheme: (child?: { theme?: string } | null) => child?.theme || 'vedadu_branco',

  updateAccountBiometry: saveBiometryAt,
  // The copy from findCompany is enough here, because saveBiometry marks the stored record, which
  // it finds by idAccount. An unknown key gives false before the phone is asked.
  updateAccountBiometryPJKey: (enterpriseKey: string, token: string) => saveBiometry(findCompany(enterpriseKey), token),
  updateNativeBiometricToken: saveBiometry,

  normalizeAccount,
  normalizeAccountsToUnregisterFromPush: (account: AccountRecord) => ({ contas: pushEntries(account) }),
  setAllAccountsPFOnNative: showAccountsToPhone,
};
