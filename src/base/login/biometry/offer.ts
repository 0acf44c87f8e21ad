import {
  type AccountNC,
  type AccountPF,
  type AccountPJ,
  type AccountRecord,
  AccountManagerPersistenceAS as accounts,
  type ClientRecord,
  modeOf,
} from '@/core/accounts';
import { track } from '@/core/analytics';
import { KovError } from '@/core/errors';
import type { Navigation } from '@/core/navigation';
import { run } from '@/journeys/task/run';
import { finish } from '../flow/ending';
import { BiometryManager } from './BiometryManager';
import { LoginBiometryAutorizationModal, NOT_ENABLED } from './LoginBiometryAutorizationModal';
import { withdrawBiometry } from './withdrawBiometry';

/** Parameters of the screen "TouchIdAuthorization". */
export interface OfferParams {
  /** The stored account, or one of its parts, from which it can be found. */
  currentClientAccount?: AccountRecord;
  currentClientAccountPF?: AccountPF;
  currentClientAccountPJ?: AccountPJ;
  currentClientAccountNC?: AccountNC;
  /** The customer has just logged in with the password, and goes on to the home afterwards. */
  firstAccess?: boolean;
  /** Whether biometric login is enabled, so that the screen offers to disable it. By default the phone is asked. */
  biometryEnable?: boolean;
  /** Continues the login, whatever the customer chose. */
  callback?(): void;
  /** Called after a first access with `navigationParams`. If `navigateToHome` is false, it has to open the next screen. */
  onLoginSuccessCallback?(navigationParams: unknown): void;
  navigationParams?: unknown;
  navigateToHome?: boolean;
  /** Called when the customer closes the screen, except during a first access. */
  callbackBiometry?(goesHome: false): void;
  /** Called if the customer declines. */
  disabledCallback?(): void;
  /** Called if a user of a company declines. */
  onSelectClientAccount?(client: ClientRecord | undefined, account: AccountRecord): void;
}

export function accountOf(params: OfferParams): AccountRecord | undefined {
  const { currentClientAccount, currentClientAccountPF: pf, currentClientAccountPJ: pj, currentClientAccountNC: nc } = params;
  if (currentClientAccount) return currentClientAccount;
  if (pf?.branch && pf.number) return accounts.getAccountByBranchAndNumber(pf.branch, pf.number, pf.holder ?? 1);
  if (pj?.enterpriseKey) return accounts.getAccountByEnterpriseKey(pj.enterpriseKey);
  return nc?.cpf ? accounts.getAccountByCpf(nc.cpf) : undefined;
}

/** Opens the next screen after the customer's choice. */
export function leave(params: OfferParams, navigation: Navigation) {
  const { callback, firstAccess, onLoginSuccessCallback, navigationParams, navigateToHome, callbackBiometry } = params;
  if (callback && firstAccess) return callback();
  const account = accountOf(params);
  // Users of a company still have to choose an account, so the caller must open the home.
  if (!firstAccess || modeOf(account) === 'PJ') {
    navigation.goBack();
    return callback ? callback() : callbackBiometry?.(false);
  }
  onLoginSuccessCallback?.(navigationParams);
  if (onLoginSuccessCallback && navigateToHome === false) return;
  const client = account && accounts.findClientForAccount(account);
  if (account && client) finish({ client, account });
  else navigation.navigate('HomeTabContainer');
}

/** False if nothing was stored. The customer has already been told, and can try again or decline. */
export async function saveBiometry(params: OfferParams): Promise<boolean> {
  const { firstAccess = false } = params;
  const account = accountOf(params);
  // Ask for the password again: somebody else might be holding the phone, and would get permanent access.
  if (account && !firstAccess) return (await LoginBiometryAutorizationModal.showForAccount(account)) === 'success';
  const saved = await run(async () => {
    if (account && (await BiometryManager.saveBiometry(account))) return true;
    const action = `Não foi possível persistir a biometria. Logado: ${firstAccess} `;
    track({ category: 'TouchIdAuthorization', action, name: 'saveBiometry' });
    throw new KovError(NOT_ENABLED);
  });
  return saved === true;
}

/** If the phone couldn't delete the credential, the customer stays on the screen. */
export async function decline(params: OfferParams, navigation: Navigation): Promise<void> {
  const account = accountOf(params);
  if (account && !(await withdrawBiometry(account))) return;
  leave(params, navigation);
  if (account?.accountPJ.enterpriseKey) params.onSelectClientAccount?.(accounts.findClientForAccount(account), account);
  params.disabledCallback?.();
}
