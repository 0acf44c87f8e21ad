import { Platform } from 'react-native';
import { checking } from '@/base/operations/checking';
import { TrackerConfiguration } from '@/base/tracker/TrackerConfiguration';
import { type AccountRecord, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { followReturns } from '@/core/device';
import { ACCESS_EXPIRED, SESSION_ERROR_MESSAGE } from '@/core/errors';
import { EventBus } from '@/core/events';
import { FeatureFlag } from '@/core/features';
import { KovRNEventEmitter, KovRNLoginManager, KovSettings } from '@/core/shell';
import { KovAsyncStorage } from '@/core/storage';
import { customerKey, KovSessionController, KovUser } from '@/core/user';
import { untilUncovered } from '@/design-system/overlay';
import { ask } from '@/journeys/asking/ask';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { leaveOperation } from '../shortcuts/leaveOperation';
import { openMessages } from '../shortcuts/shortcuts';
import { finish } from './ending';
import { beginAt } from './other-screens';
import { LogoutService } from './session';
import './enterStored'; // loaded early, because the login needs it soon

/** After this time without a touch, somebody else may pick up the phone. */
const LONGEST_PAUSE = 10 * 60_000;

let done = false;

/** Work that follows the first login screen, once per start of the application. */
export function afterStart() {
  if (done) return;
  done = true;
  TrackerConfiguration.onInitApp();
  followPhone();
  setInterval(endIfIdle, 10_000);
  followReturns(endIfIdle);
  void askForTracking();
}

/** The native side opens screens for push messages, at the end of the session, and when one of its own screens needs a login. */
function followPhone() {
  KovRNLoginManager.addListener('NavigateHome', openHome);
  KovRNLoginManager.addListener('Logout', logOut);
  EventBus.subscribe(ACCESS_EXPIRED, 'login', logInAgain);
  KovRNEventEmitter.addListener('RequiresLogin', askForPassword);
  KovRNEventEmitter.addListener('OpenNotification', () => void untilUncovered().then(() => openMessages()));
  KovRNEventEmitter.setIsReadyToReceive(true);
}

const logOut = () => customerKey() && LogoutService.logout();

/** What a link has opened goes on after the login. */
function logInAgain() {
  const { opened } = checking.getState();
  logOut();
  if (opened) leaveOperation(opened);
}

/** The bank can't know that nobody is there, because the app goes on loading things by itself. */
function endIfIdle() {
  const { lastActivity } = KovSessionController;
  if (!customerKey() || !lastActivity || Date.now() - lastActivity.getTime() < LONGEST_PAUSE) return;
  logInAgain();
  KovAlert.alert(SESSION_ERROR_MESSAGE);
}

function openHome(given?: object) {
  const wanted = (given as AccountRecord | undefined) ?? KovUser.account;
  const account = wanted && accounts.getSavedAccount(wanted);
  const client = account && accounts.findClientForAccount(account);
  if (!KovUser.isUserLoggedIn() || !client) return;
  KovUser.update(client, account);
  finish({ client, account });
}

function askForPassword() {
  if (KovUser.isUserLoggedIn()) return;
  KovRNEventEmitter.closeNativeAppsFromConteiner();
  beginAt('LoginContainer', { quickLogin: true });
}

const asked = new KovAsyncStorage('@TRACKING');

/** iOS requires the customer's permission before the bank may learn which advertisement led to the installation. */
async function askForTracking() {
  const isNeeded = Platform.OS === 'ios' && Number.parseInt(String(Platform.Version), 10) >= 14;
  if (!isNeeded || !FeatureFlag.isFeatureEnabled('IOS_TRACKING_TRANSP1') || (await asked.get('asked'))) return;
  // If this can't be stored, the question is merely asked again.
  await asked.put('asked', 'true').catch(() => {});
  const agreed =
    FeatureFlag.isFeatureEnabledRuleException('SOLICITAR_DADOS_DIRETO') ||
    (await ask({
      title: 'Ofertas que combinam com você',
      text: 'Com sua permissão, mostramos menos propaganda do Kov e mais do que interessa a você.',
      yes: 'CONTINUAR',
      no: 'AGORA NÃO',
    }));
  if (agreed) await KovSettings.requestTracking();
}
