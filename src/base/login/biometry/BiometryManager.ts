import { type AccountRecord, AccountUtil, AccountManagerPersistenceAS as accounts, dropBiometry } from '@/core/accounts';
import { KovDeviceInfo } from '@/core/device';
import { KovRNBiometry, KovRNPlatform } from '@/core/shell';
import { KovAsyncStorage } from '@/core/storage';
import { KovUser } from '@/core/user';
import { createCredential } from '../operations';
import { hasBiometry, mayHaveBiometry, recordOf } from './hasBiometry';
import { type Outcome, promptOfShell, promptOfSystem } from './prompts';

/** Customers who decline are offered biometric login only this many times. */
const MAX_OFFERS = 2;

const isIos = () => KovRNPlatform.getPlatform() === 'ios';

const offers = new KovAsyncStorage('@BIOMETRY_OFFERS');

/** Login by fingerprint or face. The phone stores a credential for the account and releases it only to its owner. */
export const BiometryManager = {
  /** Also false if the phone doesn't answer. */
  deviceHasBiometry: async (): Promise<boolean> =>
    KovRNBiometry.hasBiometry === true || KovRNBiometry.isSupported().catch(() => false),
  accountHasBiometry: async (account: AccountRecord): Promise<boolean> => hasBiometry(account),

  async authenticate(account: AccountRecord): Promise<Outcome> {
    const isOfShell = KovRNBiometry.hasBiometry && !isIos();
    const outcome = await (isOfShell
      ? promptOfShell()
      : promptOfSystem(isIos() ? `o ${BiometryManager.getBiometryLabel()}` : 'a biometria'));
    if (outcome === '-8') await dropBiometry(account);
    return outcome;
  },

  /** The credential for the login, or undefined if the phone doesn't release it. */
  readCredential: (account: AccountRecord): Promise<string | undefined> =>
    KovRNBiometry.getToken(AccountUtil.getBiometricParamsForToken(recordOf(account))).catch(() => undefined),

  /** Only call it right after the customer has entered the password. */
  async saveBiometry(account: AccountRecord): Promise<boolean> {
    const { credencial } = await createCredential();
    // Saving none would delete what the phone has stored.
    // The phone fails if the customer closes its prompt.
    return Boolean(credencial) && accounts.updateNativeBiometricToken(account, credencial).catch(() => false);
  },

  clearBiometryForAccount: (account?: AccountRecord) =>
    account ? accounts.updateNativeBiometricToken(account, '') : Promise.resolve(false),
  clearBiometryPF: (branch: string | number, number: string | number, holder: string | number) =>
    accounts.updateAccountBiometry(String(branch), String(number), holder, ''),
  clearBiometryPJ: (enterpriseKey: string) => accounts.updateAccountBiometryPJKey(enterpriseKey, ''),
  clearBiometryNC: (cpf: string) => BiometryManager.clearBiometryForAccount(accounts.getAccountByCpf(cpf)),

  getBiometryLabel: () => (KovDeviceInfo.isIphoneX ? 'reconhecimento facial' : isIos() ? 'leitor de digital' : 'biometria'),
  getBiometryTratment: () => (KovDeviceInfo.isIphoneX ? 'o seu rosto' : 'a sua digital'),
  getBiometryInfoLabel: () => (KovDeviceInfo.isIphoneX ? 'Entrar com o rosto' : 'Entrar com a digital'),
  getBiometryImageName: () => (KovDeviceInfo.isIphoneX ? 'focus-face' : 'fingerprint'),

  async getNumberOfBiometricAuthorizationRequests(mci = KovUser.mci): Promise<number> {
    return Number(await offers.get(mci)) || 0;
  },
  async increaseNumberOfBiometricAuthorizationRequests(mci = KovUser.mci) {
    await offers.put(mci, (await BiometryManager.getNumberOfBiometricAuthorizationRequests(mci)) + 1);
  },
  clearNumberOfBiometricAuthorizationRequests: (mci = KovUser.mci) => offers.remove(mci),
  /** The customer has decided, so don't ask again. */
  stopBiometricAuthorizationRequests: (mci = KovUser.mci) => offers.put(mci, MAX_OFFERS),

  /** Whether to offer biometric login after a login by password. */
  async shouldOffer(account: AccountRecord, mci = KovUser.mci): Promise<boolean> {
    if (!mayHaveBiometry(account) || hasBiometry(account) || !(await BiometryManager.deviceHasBiometry())) return false;
    return (await BiometryManager.getNumberOfBiometricAuthorizationRequests(mci)) < MAX_OFFERS;
  },
};
