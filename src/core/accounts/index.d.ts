/*
 * Declares the records of the account store and the functions that work on them. A login is turned
 * into a client that holds one account record per account, and each account record carries one
 * part for each mode, of which the mode decides the one that counts. Lookups return these records
 * or copies of them, and functions that change an account find the stored one by its idAccount.
 * Data for the native app leaves the store as NormalizedAccount, with check digits joined on
 * again.
 */
import type { DeviceStatus } from '@/core/user';

/**
 * The mode isn't stored but derived: chaveCliente gives AAI, otherwise idAccountPJ gives PJ,
 * otherwise idAccountNC gives NC, and everything else is PF. The names are also part of the member
 * names ("account" + mode), so the two must change together.
 */
export type AccountMode = "PF" | "PJ" | "NC" | "AAI";
/**
 * Also describes the sub-accounts of a company. Branch and number exclude the check digit: 1234-X
 * is branch 1234 with branch_digit "X". The biometry member is only a mark, as the phone keeps the
 * token.
 */
export interface AccountPF { idAccountPF?: string; branch?: number; branch_digit?: number | "X"; number?: number;
  number_digit?: number | "X"; holder?: number; segment?: string; biometry?: "" | "******"; theme?: string }
/**
 * Without idAccountPJ the account isn't recognized as a company's, even if the other members are
 * filled.
 */
export interface AccountPJ { idAccountPJ?: string; enterpriseKey?: string; mciPF?: string | number; mciPJ?: string | number;
  enterpriseName?: string; accounts?: AccountPF[]; newId?: boolean; biometry?: "" | "******"; theme?: string }
/**
 * Branch and account number are text here but numbers in AccountPF, so they can't be compared
 * directly; saveBiometryAt strips the check digits from both sides first.
 */
export interface AccountNC { idAccountNC?: string; cpf?: string; nickname?: string; branch?: string; accountNumber?: string;
  newId?: boolean; biometry?: "" | "******"; theme?: string }
/**
 * The token on the phone is filed under chaveCliente, while lookups use enterpriseKey.
 */
export interface AccountAAI { chaveCliente?: string; enterpriseKey?: string; newId?: boolean }
/**
 * A copy must keep its idAccount. With another one the stored record isn't found, and a change
 * through the copy isn't stored.
 */
export interface AccountRecord {  // everywhere
  idAccount: string;
  accountPF: AccountPF; accountPJ: AccountPJ; accountNC: AccountNC;  // always there, possibly {}
  accountAAI?: AccountAAI;
  accountType?: string;  // a KovAccountType code
  nickname?: string; image?: string; lastaccess?: Date;
  menuItens: MenuItem[]; widgets: Widget[]; widgetsDefault: boolean; centrals: Central[];
  pilotList?: (string | PilotRecord)[] | null;
  preferences?: Record<string, unknown>; showMask?: boolean; notification?: boolean;
  mci?: string | number;  // only on entries of getAllAccounts and on KovUser.account
}
/**
 * A person and a company that the person represents are separate clients, even if both have the
 * same mci. A client doesn't outlive its accounts: deleting the last one deletes it too.
 */
export interface ClientRecord {  // everywhere
  idClient: string; mci: string | number; mciPJ?: string | number;  // mciPJ marks a company
  accounts: AccountRecord[]; contas?: CompanyAccount[];
  nickname?: string; image?: string; lastaccess?: Date; newId?: unknown;
  accountType?: string; diaInicioMes?: number; pilot?: string[]; isGov?: boolean;
}
/**
 * Branch and number are text that ends in the check digit, with or without a hyphen.
 */
export interface CompanyAccount { dependenciaOrigem: string; numeroContratoOrigem: string; titularidade: number }
export interface PilotRecord { desc: string; nomeAplicativo: string; textoUrlPadrao: string; textoUrlDesvio?: string }
export interface Widget { ordination: number; desc: string; identifier: string }
export interface MenuItem { idMenuItem: string; hitCount: number; code?: string; desc: string; action: string }
export interface Central extends Widget { image: { type: "icon"; path: string }; link: { type: "react"; path: string } }

/**
 * The mci may be 0 while the customer number is unknown; a later login with the number takes over
 * that account. A numeric tipoConta is stored as two-digit text, 1 as "01".
 */
export interface LoginPF { mci: string | number; nomeCliente: string; imagemCliente?: string; agencia: string; conta: string;
  segmento?: string; titularidade: number; tipoConta: string | number; diaInicioMes?: number; newId?: unknown;
  statusAutorizacaoTransacoesFinanceiras?: DeviceStatus; habilitadoParaAtendimentoRemoto?: unknown;
  pilotAppsList?: PilotInput[]; biometry?: string }
/**
 * If conta is already among the company's sub-accounts, the login doesn't add it a second time.
 */
export interface LoginPJ { chavePJ: string; enterpriseKey?: string; nomeUsuario: string; mciPf: string | number;
  mciPj: string | number; canal?: string; tipoConta: string | number; conta?: CompanyAccount; contas?: CompanyAccount[];
  nomeCliente?: string; imagemCliente?: string; idh?: string; pilotAppsList?: PilotInput[]; biometry?: string }
export interface LoginNC { cpf: string; mci: string | number; nomeCliente: string; imagemCliente?: string;
  agencia?: string; conta?: string; newId?: unknown; pilotAppsList?: PilotInput[] }
export interface NormalizedAccount { identificador: string; agencia: string; conta: string; titularidade: number; mci: string | number;
  mciPJ?: string | number; nomeCliente?: string; segmento?: string; logged?: boolean }  // agencia and conta as "1234-5"
/**
 * A plain string such as "PIX" is stored as a record with that desc.
 */
export type PilotInput = string | { pilotoApp?: string; nomeAplicativo?: string; standardURLText?: string; deviationURLText?: string };

export const AccountManagerPersistenceAS: {
  loadClients(): Promise<void>;  // everywhere
  isDataLoaded(): boolean;  // everywhere
  getLoadedClientList(): ClientRecord[];
  getAllClient(filter?: { PF?: boolean; PJ?: boolean }): ClientRecord[];  // everywhere
  /**
   * Each entry carries its client's last access in place of its own, so accounts of one client
   * show the same date.
   */
  getAllAccounts(clients?: ClientRecord[]): AccountRecord[];  // everywhere
  findClientForAccount(account: AccountRecord, clients?: ClientRecord[]): ClientRecord | undefined;  // everywhere
  getAccountByBranchAndNumber(branch: string | number, number: string | number, holder: string | number): AccountRecord | undefined;
  /**
   * The result is a copy that includes the sub-accounts from the last login, so assigning to its
   * members doesn't change the stored account.
   */
  getAccountByEnterpriseKey(key: string, clients?: ClientRecord[]): AccountRecord | undefined;
  getAccountPjByMci(mciPF: string | number, mciPJ: string | number, clients?: ClientRecord[]): AccountRecord | undefined;
  getAccountByCpf(cpf: string, clients?: ClientRecord[]): AccountRecord | undefined;
  getSavedAccount(account: AccountRecord): AccountRecord | undefined;
  compareClientUsingBranchAccountAndHolder(a: ClientRecord, b: ClientRecord): boolean;

  insertOrUpdateClient(login: LoginPF, _?: unknown, __?: unknown): Promise<ClientRecord>;
  insertOrUpdateClientPJ(login: LoginPJ, atLogin?: boolean): Promise<ClientRecord>;  // its last account is the stored one
  insertOrUpdateClientNC(login: LoginNC): Promise<ClientRecord>;  // likewise
  /**
   * Works through the list in order and rejects at the first failure; records before it stay
   * stored and later ones aren't tried.
   */
  persisteAllAccounts(logins: (LoginPF | LoginPJ)[]): Promise<void>;
  /**
   * Overwrites the whole record, so an outdated copy undoes newer changes. For a single value,
   * setPreferenceForAccount and updateAccountNotificationStatus start from the stored record.
   */
  updateAccount(account: AccountRecord): Promise<boolean>;
  updateCurrentClient(): Promise<boolean>;
  /**
   * If the phone can't store the deletion, the account is put back and no event is published.
   */
  _deleteAccount(account: AccountRecord, clients?: ClientRecord[]): Promise<boolean>;
  updateLastAccess(branch: string, number: string, holder: string | number, newId?: unknown): Promise<void>;
  updateLastAccessPJ(enterpriseKey: string, newId?: unknown, contas?: CompanyAccount[]): Promise<void>;
  updateLastAccessNC(cpf: string, newId?: unknown): Promise<void>;
  updateLastAccessAAI(enterpriseKey: string, newId?: unknown): Promise<void>;
  appendSubAccountOnAccountPJ(sub: AccountPF, company: { chavePJ?: string; enterpriseKey?: string }): Promise<void>;
  getSubAccountFromAccountPJ(sub: AccountPF, enterpriseKey: string): Promise<AccountPF | undefined>;
  updateSubAccountFromAccountPJ(sub: AccountPF, enterpriseKey: string): Promise<void>;

  isFeaturePilot(name: string, account?: AccountRecord): boolean;  // everywhere
  isAppPilot(name: string): boolean;  // everywhere: any stored account is in the pilot
  updatePilotAppsList(list: PilotInput[], account: AccountRecord): Promise<void>;
  createMenuItem(account: AccountRecord, entry: object): Promise<MenuItem>;  // hitCount 1
  updateMenuItem(account: AccountRecord, item: MenuItem): Promise<MenuItem>;  // hitCount + 1
  deleteAccountMenuItens(account: AccountRecord): Promise<void>;
  replaceWidgetsForAccount(account: AccountRecord, list: Widget[], widgetsDefault?: boolean): Promise<void>;
  resetWidgetsList(account: AccountRecord): Widget[];
  setPreferenceForAccount(account: AccountRecord, name: string, value: unknown): Promise<void>;
  updateAccountNotificationStatus(account: AccountRecord, on: boolean): Promise<void>;
  getAccountTheme(child?: { theme?: string }): string;
  updateAccountBiometry(branch: string, number: string, holder: string | number, token: string): Promise<void>;
  updateAccountBiometryPJKey(enterpriseKey: string, token: string): Promise<void>;
  /**
   * An empty token deletes the stored one. If the mark on the account can't be stored, a new token
   * is removed from the phone again.
   */
  updateNativeBiometricToken(account: AccountRecord, token: string): Promise<void>;
  normalizeAccount(account: AccountRecord, clients?: ClientRecord[]): NormalizedAccount | undefined;  // for KovRNLoginManager
  normalizeAccountsToUnregisterFromPush(account: AccountRecord): { contas: NormalizedAccount[] };
  /**
   * Corrects the digits only if both branch and number match those of the child.
   */
  updateAccountDigit(child: AccountPF, branch: string, number: string): AccountPF;
};
export const AccountUtil: {
  _getAccountMode(account?: AccountRecord): AccountMode;
  _getAccountChildFromAccount(account: AccountRecord): AccountPF | AccountPJ | AccountNC | AccountAAI;
  /**
   * The id is the first of chaveCliente, enterpriseKey and cpf that is present, otherwise branch,
   * number and holder joined, as in "1234-67890-1".
   */
  getBiometricParamsForToken(child: object): object; getBiometricParamsFromAccount(account: AccountRecord, token: string): object;
};
/**
 * The codes are text with leading zeros, so a numeric 1 has to be padded before it is compared
 * with "01".
 */
export const KovAccountType: { PADRAO: "01"; SIMPLARA: "15"; POUPANCA: "11"; BROTAL: "17"; COOPERADA: "18";
  CONTA_SALARIO: "12"; NAO_CORRENTISTA: "999" };  // everywhere
export const WIDGETS: Widget[], WIDGETS_NEW_ORDER_PF: Widget[], HS_WIDGETS: Widget[], BT_WIDGETS: Widget[],
  NC_WIDGETS: Widget[], OPTIONAL_WIDGETS: Widget[]; // CJ_WIDGETS is BT_WIDGETS
export const HOME_ITEMS_IDS: Record<"SALDOS" | "INFO_CARD" | "CARTOES" | "LOANS" | "METAS", string>; export const CENTRALS: Central[];

/**
 * In a declaration file this turns off the automatic export of declarations without the export
 * keyword.
 */
export {};
