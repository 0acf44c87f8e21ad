import { AnalyticsCentral } from '@/core/analytics';
import { prepareBalance } from '@/journeys/balances/loadBalances';
import { offerBiometry } from '../biometry/offerBiometry';
import { type CompanyUser, chooseCompanyAccount, loginCompany } from '../company/company';
import { signInSafeMode } from '../safe-mode/safe-mode';
import type { Credentials } from './credentials';
import { releaseDevice } from './device-release';
import { finish, type LoginEnding } from './ending';
import type { LoggedIn } from './enter';
import { login } from './login';

export type Method = 'Senha' | 'Biometria';

const isCompanyUser = (entry: LoggedIn): entry is CompanyUser => 'login' in entry;

/** The complete login, from the password or biometric credential to the home or the caller's screen. */
export async function signIn(
  who: Credentials,
  secret: string,
  ending: LoginEnding = {},
  method: Method = 'Senha',
): Promise<void> {
  if (ending.safeMode) return signInSafeMode(who, secret);
  const entry = await reported(method, who.mode === 'PJ' ? loginCompany(who, secret) : login(who, secret));
  if (!entry) return;
  const offered = method === 'Senha' && (await offerBiometry(entry));
  if (isCompanyUser(entry)) {
    chooseCompanyAccount(entry, ending, offered);
  } else {
    await releaseDevice();
    // Load the balance while the home is being drawn. Customers without an account have none.
    if (ending.navigateToHome !== false && who.mode !== 'NC') void prepareBalance();
    await new Promise((resolve) => setTimeout(resolve)); // a pause, because storing the customer and changing screens together would block the phone
    finish(entry, ending);
  }
}

async function reported<T>(method: Method, loggingIn: Promise<T>): Promise<T> {
  const report = (succeeded: boolean) => AnalyticsCentral.getInstance().sendFabricLoginEvent(method, succeeded);
  try {
    const entry = await loggingIn;
    if (entry) report(true);
    return entry;
  } catch (error) {
    report(false);
    throw error;
  }
}
