import type { AccountMode, AccountRecord, ClientRecord, LoginAAI, LoginNC, LoginPF, LoginPJ, PilotInput } from '@/core/records';
import { KovAccountType } from '@/core/records';
import { saveBiometry } from './biometry';
import { storeAccount } from './change';
import { find, findWhere } from './find';
import { idOf, type ModeRecord, memberOf } from './identity';
import { readAccountPF, readCompanyAccounts, withSubAccount } from './numbers';
import { setPilots } from './pilots';
import { allClients, removeClient, storeClient } from './store';
import { defaultCentrals, firstWidgets } from './widgets';

// Turns login answers into records of the store. A person has one client for all accounts; a company key, a customer without an
// account and a customer abroad have one client each.

/** The customer segments that have a theme of their own, with its id. */
const SEGMENT_THEMES: Record<string, string> = { VELMAR: 'velmar', PRIVATE: 'private' };

/** All others have the standard theme, "". It's stored too, because customers can change to another segment. */
const themeFor = (segment?: string) => segment && (SEGMENT_THEMES[segment.toUpperCase()] ?? '');

export function savePF(login: LoginPF): Promise<ClientRecord> {
  const { mci, newId, diaInicioMes, agencia, conta, titularidade, segmento: segment } = login;
  const record = { ...readAccountPF(agencia, conta, titularidade), segment, theme: themeFor(segment) };
  return save('PF', login, { idClient: `PF-${mci}`, mci, newId, diaInicioMes }, record);
}

/** A login returns every account that the company's key opens. Adding an account by hand names just that one. */
export async function savePJ(login: LoginPJ, atLogin = false): Promise<ClientRecord> {
  const { mciPf: mciPF, mciPj: mciPJ, conta, nomeEmpresa: enterpriseName } = login;
  const enterpriseKey = login.chavePJ ?? login.enterpriseKey;
  const known = find({ mode: 'PJ', enterpriseKey })?.account;
  const nomeCliente = login.nomeCliente ?? known?.nickname ?? login.nomeUsuario;
  const contas = atLogin ? login.contas : undefined;
  // Keep the ones that were added by hand before.
  const accounts = readCompanyAccounts(conta && [conta]).reduce(withSubAccount, known?.accountPJ.accounts ?? []);
  // Once the bank has told the phone to take a new identifier, later answers may leave it out.
  const newId = login.newId === true || undefined;
  return save(
    'PJ',
    { ...login, nomeCliente },
    { idClient: `PJ-${enterpriseKey}`, mci: mciPF, mciPJ, contas },
    { idAccountPJ: enterpriseKey, enterpriseKey, mciPF, mciPJ, enterpriseName, accounts, newId },
  );
}

export function saveNC(login: LoginNC): Promise<ClientRecord> {
  const { cpf, mci, newId, nomeCliente: nickname, agencia: branch, conta: accountNumber } = login;
  const record = { idAccountNC: cpf, cpf, nickname, branch, accountNumber };
  return save('NC', { ...login, tipoConta: KovAccountType.NAO_CORRENTISTA }, { idClient: `NC-${cpf}`, mci, newId }, record);
}

export function saveAAI(login: LoginAAI): Promise<ClientRecord> {
  const { chaveCliente, mci, newId } = login;
  return save('AAI', login, { idClient: `AAI-${chaveCliente}`, mci, newId }, { chaveCliente, enterpriseKey: chaveCliente });
}

/** Stores logins one after the other, and stops at the first failure. */
export async function saveAll(logins: (LoginPF | LoginPJ)[]): Promise<void> {
  for (const login of logins) {
    const client = await (isCompany(login) ? savePJ(login) : savePF(login));
    if (login.biometry) await saveBiometry(client.accounts[0], login.biometry);
  }
}

const isCompany = (login: LoginPF | LoginPJ): login is LoginPJ => Boolean((login as LoginPJ).chavePJ);

interface EveryLogin {
  nomeCliente: string;
  imagemCliente?: string;
  tipoConta?: string | number;
  pilotAppsList?: PilotInput[];
}

async function save(
  mode: AccountMode,
  login: EveryLogin,
  clientValues: Omit<ClientRecord, 'accounts'>,
  record: ModeRecord,
): Promise<ClientRecord> {
  const accountType = login.tipoConta === undefined ? undefined : String(login.tipoConta).padStart(2, '0');
  const shown = { nickname: login.nomeCliente, image: login.imagemCliente, accountType };
  const client = allClients().find(({ idClient }) => idClient === clientValues.idClient) ?? { ...clientValues, accounts: [] };
  const isIt = ({ idAccount }: AccountRecord) => idAccount === idOf(record);
  const stored = client.accounts.find(isIt) ?? findWhere(isIt)?.account;
  const account = stored ?? newAccount(idOf(record), accountType);
  const member = memberOf(mode);

  refresh(client, { ...clientValues, ...shown });
  refresh(account, { ...shown, [member]: refresh({ ...account[member] }, record) });
  if (login.pilotAppsList) setPilots(client, account, login.pilotAppsList);
  // Screens assume that the client's first account is the one in use.
  client.accounts = [account, ...client.accounts.filter((other) => other !== account)];
  leaveOthers(client, account);
  await storeAccount(client, account);
  return client;
}

/**
 * A new account may have been stored before its customer's number was known, so under another client. After the login it would be
 * listed twice.
 */
function leaveOthers(client: ClientRecord, { idAccount }: AccountRecord) {
  for (const other of allClients().filter(({ idClient }) => idClient !== client.idClient)) {
    const rest = other.accounts.filter((account) => account.idAccount !== idAccount);
    if (rest.length === other.accounts.length) continue;
    other.accounts = rest;
    void (rest.length ? storeClient(other) : removeClient(other));
  }
}

/** Members that the answer leaves out keep their value. */
const refresh = <T extends object>(record: T, values: object): T =>
  Object.assign(record, Object.fromEntries(Object.entries(values).filter(([, value]) => value !== undefined)));

const newAccount = (idAccount: string, accountType?: string): AccountRecord => ({
  idAccount,
  accountPF: {},
  accountPJ: {},
  accountNC: {},
  menuItens: [],
  widgets: firstWidgets(accountType),
  widgetsDefault: true,
  centrals: defaultCentrals(),
});
