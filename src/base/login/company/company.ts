import {
  type AccountRecord,
  AccountManagerPersistenceAS as accounts,
  type ClientRecord,
  type CompanyAccount,
  type LoginPJ,
} from '@/core/accounts';
import { KovError } from '@/core/errors';
import { KovNavigation } from '@/core/navigation';
import { optional } from '@/core/query';
import { KovRNLoginManager, KovRNPlatform } from '@/core/shell';
import { isYes } from '@/core/text';
import { KovUser } from '@/core/user';
import { reveal } from '@/journeys/secret/secret';
import { type Credentials, withoutHyphen } from '../flow/credentials';
import { releaseDevice } from '../flow/device-release';
import { finish, type LoginEnding } from '../flow/ending';
import { enter, type LoggedIn } from '../flow/enter';
import { parametersArrived } from '../flow/parameters';
import { getLoginParameters, isSeedChange } from '../flow/phone-side';
import { getPilotAppsList } from '../flow/pilots';
import { validarVersao } from '../flow/server-checks';
import { LogoutService, leaveBank, sessionEnded } from '../flow/session';
import { type LoginExtras, loginPJ, selectAccountPJ } from '../operations';

// Companies log in with two passwords: first that of the user's key, then that of one of the company's accounts.

/** A user who still has to choose one of the company's accounts. */
export interface CompanyUser extends LoggedIn {
  login: LoginPJ & LoginExtras;
}

type CompanyCredentials = Extract<Credentials, { mode: 'PJ' }>;

/** False if the phone fails to, and so keeps the identifier that the bank knows. */
const adoptNewId = () =>
  KovRNLoginManager.adoptNewId().then(
    () => true,
    () => false,
  );

/** Sends the password of the user's key, either for a login or only to check it. */
export async function sendCompanyPassword(who: CompanyCredentials, secret: string) {
  const { enterpriseKey, newId } = who;
  const takesNewId = KovRNPlatform.getPlatform() === 'android' && newId && (await adoptNewId());
  const { deviceId, ...phone } = await getLoginParameters(who, 'PJ');
  await sessionEnded();
  // The bank doesn't know the phone's new identifier yet, so it can't be sent.
  const known = takesNewId ? {} : { deviceId };
  return loginPJ({ enterpriseKey, titularidade: '1', newId, ...phone, ...known, senha: reveal(secret) });
}

export async function loginCompany(who: CompanyCredentials, secret: string): Promise<CompanyUser | undefined> {
  const { enterpriseKey } = who;
  // The login's answer may bring the pilots too, so a company can do without this list.
  const pilots = await optional(getPilotAppsList({ mode: 'PJ', enterpriseKey }, { chavePJ: enterpriseKey }));
  const { login } = await sendCompanyPassword(who, secret);
  if (!(await validarVersao(login))) {
    leaveBank();
    return undefined;
  }
  if (!login.contas?.length) {
    leaveBank();
    throw new KovError('Esta chave ainda não tem acesso a nenhuma conta da empresa. Peça o acesso na sua agência.');
  }
  const client = await accounts.insertOrUpdateClientPJ({ ...login, pilotAppsList: login.pilotAppsList ?? pilots }, true);
  client.isGov = login.indicadorGoverno;
  return { client, account: client.accounts[0], login };
}

/** Parameters of the screen "EnterPasswordPJ". */
export interface EnterPasswordParams {
  client: ClientRecord;
  /** The user's own record, not that of a company account. */
  account: AccountRecord;
  /** The accounts from which the user can choose. */
  accounts: CompanyAccount[];
  /** An account that has already been chosen. */
  accountPFofPJ?: CompanyAccount;
  idh?: string;
  enterpriseName?: string;
  onLoginPJSucceeded?(entry: LoggedIn, chosen: CompanyAccount): void;
  /** The screen below is no longer valid. Leaving this one therefore restarts the login. */
  resetNavigationIfNeeded?: boolean;
  /** Go back all the same, even if `resetNavigationIfNeeded` is set. */
  modalPresentation?: boolean;
  /** Part of the agreed parameters. It changes nothing. */
  presentModal?: boolean;
  /** Called when the login restarts. */
  onDismiss?(): void;
  /** Adds a button for logging in to another company. */
  showChangeCompany?: boolean;
}

/** Finds the account that the login was opened for. Some callers write its numbers with a hyphen. */
export function findNamedAccount(all: CompanyAccount[], { automaticLogin, branch, number, holder }: LoginEnding) {
  if (!automaticLogin || !number || !holder) return undefined;
  const same = (one: unknown, other: unknown) => withoutHyphen(String(one)) === withoutHyphen(String(other));
  return all.find(
    (each) => same(each.dependenciaOrigem, branch) && same(each.numeroContratoOrigem, number) && same(each.titularidade, holder),
  );
}

export function chooseCompanyAccount(
  { client, account, login }: CompanyUser,
  ending: LoginEnding,
  resetNavigationIfNeeded: boolean,
) {
  const params: EnterPasswordParams = {
    client,
    account,
    accounts: login.contas ?? [],
    accountPFofPJ: findNamedAccount(login.contas ?? [], ending),
    idh: login.idh,
    enterpriseName: login.nomeEmpresa,
    async onLoginPJSucceeded(entry) {
      // The bank may already have announced a new version when it accepted the key.
      KovUser.exibeAvisoVersaoApp ||= isYes(login.exibeAvisoVersaoApp);
      await releaseDevice();
      finish(entry, ending);
    },
    resetNavigationIfNeeded,
  };
  KovNavigation.navigation?.navigate('EnterPasswordPJ', params);
}

/**
 * Logs in with one of the company's accounts. This is also used to change to another account from the home. Undefined if this
 * version of the application is too old.
 */
export async function enterCompanyAccount(
  user: EnterPasswordParams,
  chosen: CompanyAccount,
  secret: string,
): Promise<LoggedIn | undefined> {
  // Some phones can't tell any `idh`, but the bank still expects one.
  const { client, account, accounts: contas, idh = '', enterpriseName } = user;
  const { enterpriseKey = '' } = account.accountPJ;
  const phone = await getLoginParameters({ ...chosen, enterpriseKey }, 'PJ');
  const isPilotSeedChange = isSeedChange(account.pilotList ?? []);
  // The phone's proof is only valid together with its own `idh`.
  const { login } = await selectAccountPJ({ ...chosen, enterpriseKey, isPilotSeedChange, idh, ...phone, senha: reveal(secret) });
  // The bank may only say it now, after the second password.
  if (!(await validarVersao(login))) {
    LogoutService.logout();
    return undefined;
  }
  await parametersArrived();
  await enter({ client, account }, { ...login, contas });
  Object.assign(KovUser, {
    idhForPJAccoutPF: idh,
    enterpriseName,
    currentAccountPFFromPJ: accounts._formatAccounts([chosen])[0],
  });
  return { client, account };
}
