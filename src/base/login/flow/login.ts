/*
 * Takes a personal customer from the secret's handle to an entered account. The kind found by mode
 * supplies the steps that differ, while the order is shared: request, version check, account
 * choice, pilots, storage, entry. Once the bank has answered, a refused version or an error in a
 * later step ends the session again.
 */
import { KovUser } from '@/core/user';
import { reveal } from '@/journeys/secret/secret';
import type { Credentials } from './credentials';
import { enter, type LoggedIn } from './enter';
import { type Kind, kinds } from './kinds';
import { parametersArrived } from './parameters';
import { canChangeIdAto, changeContextHM, changeIdAto, getLoginParameters } from './phone-side';
import { checkLoginLight, validarVersao } from './server-checks';
import { leaveBank, sessionEnded } from './session';

/**
 * Logs in with the password or biometric credential behind this handle. Undefined if the login failed, in which case the customer
 * has already been told why.
 */
export async function login(who: Exclude<Credentials, { mode: 'PJ' }>, secret: string): Promise<LoggedIn | undefined> {
  const kind: Kind<any, any> = kinds[who.mode];
  const phone = await getLoginParameters(who, who.mode);
  await sessionEnded();
  const senha = reveal(secret);
  // Outside the `try`, so a request that throws reaches the caller without `leaveBank`.
  const answer = await kind.send(who, { ...phone, senha });
  try {
    if (!(await validarVersao(answer.login))) {
      leaveBank();
      return undefined;
    }
    const chosen = (await kind.chooseAccount?.(answer, senha)) ?? answer;
    const { login } = chosen;
    await parametersArrived();
    const origin = who.mode === 'NC' && who.loginType ? 'newAccount' : 'loginScreen';
    const [pilots, lightLogin] = await Promise.all([kind.findPilots(chosen, origin), checkLoginLight(phone.deviceId)]);
    // An empty pilot list still replaces the one from the login; only null or undefined keeps it.
    const client = await kind.store({ ...login, pilotAppsList: pilots ?? login.pilotAppsList });
    const entry = { client, account: client.accounts[0] };
    await enter(entry, login);
    KovUser.lightLogin = lightLogin;
    changeContextHM(login);
    // Not awaited: `changeIdAto` resolves to false on failure instead of rejecting.
    if (canChangeIdAto(pilots ?? [], phone)) void changeIdAto(phone);
    return entry;
  } catch (error) {
    leaveBank();
    throw error;
  }
}
