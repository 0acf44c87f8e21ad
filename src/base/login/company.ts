import { AccountManagerPersistenceAS as accounts, type CompanyAccount, type LoginPJ } from '@/core/accounts';
import { KovRNPlatform } from '@/core/shell';
import { KovUser } from '@/core/user';
import { reveal } from '@/journeys/secret';
import type { Credentials } from './credentials';
import { isSeedChange } from './device-id';
import { type Entry, enter } from './enter';
import { type LoginExtras, loginPJ, selectAccountPJ } from './operations';
import { getLoginParameters } from './phone-side';
import { getPilotAppsList } from './pilots';
import { validarVersao } from './server-checks';
import { leaveBank, sessionEnded } from './session';

// A company logs in with two passwords: that of the user's key, then that of one of the company's accounts.

/** The user of a company who has still to choose one of its accounts. */
export interface CompanyUser extends Entry {
  login: LoginPJ & LoginExtras;
}

export async function loginCompany(who: Extract<Credentials, { mode: 'PJ' }>, secret: string): Promise<CompanyUser | undefined> {
  const { enterpriseKey, newId } = who;
  const pilots = await getPilotAppsList({ mode: 'PJ', enterpriseKey }, { chavePJ: enterpriseKey });
  const { deviceId, ...phone } = await getLoginParameters(who, 'PJ');
  await sessionEnded();
  // A phone that takes on a new identifier has none that the bank knows.
  const known = KovRNPlatform.getPlatform() === 'android' && newId ? {} : { deviceId };
  const { login } = await loginPJ({ enterpriseKey, titularidade: '1', ...phone, ...known, senha: reveal(secret) });
  try {
    if (!(await validarVersao(login))) {
      leaveBank();
      return undefined;
    }
    const client = await accounts.insertOrUpdateClientPJ({ ...login, pilotAppsList: login.pilotAppsList ?? pilots }, true);
    client.isGov = login.indicadorGoverno;
    return { client, account: client.accounts[0], login };
  } catch (error) {
    leaveBank();
    throw error;
  }
}

/** Logs the user in with one of the company's accounts; also from the home, to change to another one. */
export async function selectCompanyAccount({ client, account, login }: CompanyUser, chosen: CompanyAccount, secret: string) {
  const { enterpriseKey = '' } = account.accountPJ;
  const phone = await getLoginParameters({ ...chosen, enterpriseKey }, 'PJ');
  const answer = await selectAccountPJ({
    ...chosen,
    enterpriseKey,
    isPilotSeedChange: isSeedChange(account.pilotList ?? []),
    ...phone,
    senha: reveal(secret),
  });
  // One account of the company after another is no other customer, yet nothing of the former may stay.
  KovUser.clear();
  const entry = { client, account };
  await enter(entry, { ...answer.login, contas: login.contas });
  KovUser.idhForPJAccoutPF = login.idh;
  KovUser.enterpriseName = login.nomeEmpresa;
  KovUser.currentAccountPFFromPJ = accounts._formatAccounts([chosen])[0];
  return entry;
}
