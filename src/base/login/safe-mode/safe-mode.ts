import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { AnalyticsCentral } from '@/core/analytics';
import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { withoutCheckDigit } from '@/core/text';
import { customerKey, enterSafeMode } from '@/core/user';
import { reveal } from '@/journeys/secret/secret';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import type { Credentials } from '../flow/credentials';
import { beginAt } from '../flow/other-screens';
import { getLoginParameters } from '../flow/phone-side';
import { sessionEnded } from '../flow/session';
import { findSafeModeHolders, type Holder, loginSafeMode, type PersonalAccount } from '../operations';
import { idOf, rememberSafeModeUser } from './users';

// The safe mode is used while the bank's main systems are down. It has its own home with the most important functions.

type Account = Omit<PersonalAccount, 'titularidade'>;

const report = (event: string, { agencia, conta }: Account) =>
  AnalyticsCentral.getInstance().sendEvent(event, { agenciaeconta: `${agencia}/${conta}` });

export async function readSafeModeHolders(account: Account): Promise<Holder[]> {
  report('TRY_GET_HOLDERS_SAFE_MODE', account);
  try {
    return await findSafeModeHolders(account);
  } catch (error) {
    report('GET_HOLDERS_SAFE_MODE_ERROR', account);
    throw error;
  }
}

export async function signInSafeMode(who: Credentials, secret: string): Promise<void> {
  if (who.mode !== 'PF') throw new KovError('Por enquanto, só contas de pessoa física podem entrar.');
  const { agencia, conta, titularidade } = who;
  const phone = await getLoginParameters(who);
  await sessionEnded();
  const user = await loginSafeMode({ agencia, conta, titularidade, ...phone, senha: reveal(secret) }).catch((error) => {
    report('LOGIN_SAFE_MODE_ERROR', who);
    throw error;
  });
  if (!user) {
    report('GET_ACCOUNT_SAFE_MODE_ERROR', who);
    throw new KovError('Aconteceu um problema técnico, tente mais tarde.');
  }
  void rememberSafeModeUser({ agencia, conta, titularidade }, user);
  const account = accounts.getAccountByBranchAndNumber(withoutCheckDigit(agencia), withoutCheckDigit(conta), titularidade);
  const client = account && accounts.findClientForAccount(account);
  enterSafeMode(client ? customerKey(client) : idOf(who));
  beginAt('HomeTabContainerSafeMode', { currentSafeModeUser: user });
  report('LOGIN_SAFE_MODE_SUCCESS', who);
}

/** Shows an error of the safe mode. Closes the screen unless it has something else to show. */
export function handleSafeModeError(message: string, navigation: Navigation, stays: boolean): void {
  if (message.includes('SEM LANCAMENTOS')) return; // this message only means that the month has no entries, which the statement shows by itself
  KovAlert.alert(message, 'ERROR', undefined, () => stays || navigation.goBack());
}
