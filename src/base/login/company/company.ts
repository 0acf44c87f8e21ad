import {
  type AccountRecord,
  AccountManagerPersistenceAS as accounts,
  type ClientRecord,
  type CompanyAccount,
  type LoginPJ,
} from '@/core/accounts';
import { KovNavigation } from '@/core/navigation';
import { KovRNLoginManager, KovRNPlatform } from '@/core/shell';
import { KovUser } from '@/core/user';
import { reveal } from '@/journeys/order/secret';
import type { Credentials } from '../flow/credentials';
import { releaseDevice } from '../flow/device-release';
import { type Ending, finish } from '../flow/ending';
import { type Entry, enter } from '../flow/enter';
import { getLoginParameters, isSeedChange } from '../flow/phone-side';
import { getPilotAppsList } from '../flow/pilots';
import { validarVersao } from '../flow/server-checks';
import { leaveBank, sessionEnded } from '../flow/session';
import { type LoginExtras, loginPJ, selectAccountPJ } from '../operations';

// A company logs in with two passwords: that of the user's key, then that of one of the company's accounts.

/** The user of a company who has still to choose one of its accounts. */
export interface CompanyUser extends Entry {
  login: LoginPJ & LoginExtras;
}

export async function loginCompany(who: Extract<Credentials, { mode: 'PJ' }>, secret: string): Promise<CompanyUser | undefined> {
  const { enterpriseKey, newId } = who;
  const pilots = await getPilotAppsList({ mode: 'PJ', enterpriseKey }, { chavePJ: enterpriseKey });
  const takesNewId = KovRNPlatform.getPlatform() === 'android' && newId;
  if (takesNewId) await KovRNLoginManager.adoptNewId();
  const { deviceId, ...phone } = await getLoginParameters(who, 'PJ');
  await sessionEnded();
  // The bank doesn't know the new identifier yet.
  const known = takesNewId ? {} : { deviceId };
  const { login } = await loginPJ({ enterpriseKey, titularidade: '1', newId, ...phone, ...known, senha: reveal(secret) });
  if (!(await validarVersao(login))) {
    leaveBank();
    return undefined;
  }
  const client = await accounts.insertOrUpdateClientPJ({ ...login, pilotAppsList: login.pilotAppsList ?? pilots }, true);
  client.isGov = login.indicadorGoverno;
  return { client, account: client.accounts[0], login };
}

/** What "EnterPasswordPJ" receives, from the login and from the home of a company. */
export interface EnterPasswordParams {
  client: ClientRecord;
  /** The account record of the company's user. */
  account: AccountRecord;
  /** The company's accounts, of which one is to be chosen. */
  accounts: CompanyAccount[];
  /** The one that is chosen already. */
  accountPFofPJ?: CompanyAccount;
  idh?: string;
  enterpriseName?: string;
  onLoginPJSucceeded?(entry: Entry, chosen: CompanyAccount): void;
  /** Below lies a screen that is over: who leaves begins the login anew. */
  resetNavigationIfNeeded?: boolean;
  /** Who leaves goes back even then. */
  modalPresentation?: boolean;
  /** Hears that the login begins anew. */
  onDismiss?(): void;
  /** Offers the way to another company's login. */
  showChangeCompany?: boolean;
}

/** The account that whoever opened the login has named. Some write its numbers with the hyphen. */
export function findNamedAccount(all: CompanyAccount[], { automaticLogin, branch, number, holder }: Ending) {
  if (!automaticLogin || !number || !holder) return undefined;
  const same = (one: unknown, other: unknown) => String(one).replace('-', '') === String(other).replace('-', '');
  return all.find(
    (each) => same(each.dependenciaOrigem, branch) && same(each.numeroContratoOrigem, number) && same(each.titularidade, holder),
  );
}

export function chooseCompanyAccount({ client, account, login }: CompanyUser, ending: Ending, resetNavigationIfNeeded: boolean) {
  const params: EnterPasswordParams = {
    client,
    account,
    accounts: login.contas ?? [],
    accountPFofPJ: findNamedAccount(login.contas ?? [], ending),
    idh: login.idh,
    enterpriseName: login.nomeEmpresa,
    async onLoginPJSucceeded(entry) {
      await releaseDevice();
      finish(entry, ending);
    },
    resetNavigationIfNeeded,
  };
  KovNavigation.navigation?.navigate('EnterPasswordPJ', params);
}

/** Logs the user in with one of the company's accounts. The home changes to another one in the same way. */
export async function enterCompanyAccount(user: EnterPasswordParams, chosen: CompanyAccount, secret: string): Promise<Entry> {
  const { client, account, accounts: contas, idh, enterpriseName } = user;
  const { enterpriseKey = '' } = account.accountPJ;
  const phone = await getLoginParameters({ ...chosen, enterpriseKey }, 'PJ');
  const isPilotSeedChange = isSeedChange(account.pilotList ?? []);
  const { login } = await selectAccountPJ({ ...chosen, enterpriseKey, isPilotSeedChange, ...phone, idh, senha: reveal(secret) });
  // One account of a company after another is no change of customer, yet nothing of the former may stay.
  KovUser.clear();
  await enter({ client, account }, { ...login, contas });
  Object.assign(KovUser, {
    idhForPJAccoutPF: idh,
    enterpriseName,
    currentAccountPFFromPJ: accounts._formatAccounts([chosen])[0],
  });
  return { client, account };
}
