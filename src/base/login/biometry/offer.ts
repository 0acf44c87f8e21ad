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

/** What "TouchIdAuthorization" may be opened with. */
export interface OfferParams {
  /** The stored account, or one of the three parts by which it is found. */
  currentClientAccount?: AccountRecord;
  currentClientAccountPF?: AccountPF;
  currentClientAccountPJ?: AccountPJ;
  currentClientAccountNC?: AccountNC;
  /** The customer has just typed the password, and the offer leads on to the home. */
  firstAccess?: boolean;
  /** It is on, and the offer is to turn it off. Absent, the phone tells. */
  biometryEnable?: boolean;
  /** A login that has more steps goes on here, whatever the choice was. */
  callback?(): void;
  /** After a first access: gets `navigationParams`, and with `navigateToHome` false it alone leads on. */
  onLoginSuccessCallback?(navigationParams: unknown): void;
  navigationParams?: unknown;
  navigateToHome?: boolean;
  /** Outside a first access: hears that the customer leaves, and not for the home. */
  callbackBiometry?(goesHome: false): void;
  /** The customer has declined. */
  disabledCallback?(): void;
  /** The user of a company has declined. */
  onSelectClientAccount?(client: ClientRecord | undefined, account: AccountRecord): void;
}

export function accountOf(params: OfferParams): AccountRecord | undefined {
  const { currentClientAccount, currentClientAccountPF: pf, currentClientAccountPJ: pj, currentClientAccountNC: nc } = params;
  if (currentClientAccount) return currentClientAccount;
  if (pf?.branch && pf.number) return accounts.getAccountByBranchAndNumber(pf.branch, pf.number, pf.holder ?? 1);
  if (pj?.enterpriseKey) return accounts.getAccountByEnterpriseKey(pj.enterpriseKey);
  return nc?.cpf ? accounts.getAccountByCpf(nc.cpf) : undefined;
}

/** Leads on to where the caller wants the customer after the choice. */
export function leave(params: OfferParams, navigation: Navigation) {
  const { callback, firstAccess, onLoginSuccessCallback, navigationParams, navigateToHome, callbackBiometry } = params;
  if (callback && firstAccess) return callback();
  const account = accountOf(params);
  // The user of a company has still to choose one of its accounts, so only the caller can lead to the home.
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

/** False when nothing was stored: the customer has been told, and may try again or decline. */
export async function saveBiometry(params: OfferParams): Promise<boolean> {
  const { firstAccess = false } = params;
  const account = accountOf(params);
  // Whoever finds the phone logged in must not get a key to the account without its password.
  if (account && !firstAccess) return (await LoginBiometryAutorizationModal.showForAccount(account)) === 'success';
  const saved = await run(async () => {
    if (account && (await BiometryManager.saveBiometry(account))) return true;
    const action = `Não foi possível persistir a biometria. Logado: ${firstAccess} `;
    track({ category: 'TouchIdAuthorization', action, name: 'saveBiometry' });
    throw new KovError(NOT_ENABLED);
  });
  return saved === true;
}

/** The customer stays when the phone still holds the credential. */
export async function decline(params: OfferParams, navigation: Navigation): Promise<void> {
  const account = accountOf(params);
  if (account && !(await withdrawBiometry(account))) return;
  leave(params, navigation);
  if (account?.accountPJ.enterpriseKey) params.onSelectClientAccount?.(accounts.findClientForAccount(account), account);
  params.disabledCallback?.();
}
