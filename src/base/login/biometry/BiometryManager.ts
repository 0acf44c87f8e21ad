import { type AccountRecord, AccountUtil, AccountManagerPersistenceAS as accounts, type ClientRecord } from '@/core/accounts';
import { KovDeviceInfo } from '@/core/device';
import { KovRNBiometry, KovRNPlatform } from '@/core/shell';
import { KovAsyncStorage } from '@/core/storage';
import { KovUser } from '@/core/user';
import { createCredential } from '../operations';
import { hasBiometry, recordOf } from './hasBiometry';
import { type Outcome, promptOfIos, promptOfShell } from './prompts';

/** How often a customer is offered biometric login who doesn't want it. */
const MAX_OFFERS = 2;

const isIos = () => KovRNPlatform.getPlatform() === 'ios';

const offers = new KovAsyncStorage('@BIOMETRY_OFFERS');

/** Under which customer number offers are counted: the company's, for who works for one. */
export const customerNumber = (client?: ClientRecord | null) => String(client?.mciPJ || client?.mci || '');

/** Login by finger or face: the phone keeps a credential for the account, and gives it only to its owner. */
export const BiometryManager = {
  /** False also when the phone can't tell. */
  deviceHasBiometry: async (): Promise<boolean> => KovRNBiometry.hasBiometry === true,
  accountHasBiometry: async (account: AccountRecord): Promise<boolean> => hasBiometry(account),

  async authenticate(account: AccountRecord): Promise<Outcome> {
    const outcome = await (isIos() ? promptOfIos(BiometryManager.getBiometryLabel()) : promptOfShell());
    if (outcome === '-8') await BiometryManager.clearBiometryForAccount(account);
    return outcome;
  },

  /** The credential that logs in, or nothing when the phone can't give it. */
  readCredential: (account: AccountRecord): Promise<string | undefined> =>
    KovRNBiometry.getToken(AccountUtil.getBiometricParamsForToken(recordOf(account))).catch(() => undefined),

  /** For the customer who has just proved to know the password. */
  async saveBiometry(account: AccountRecord): Promise<boolean> {
    const { credencial } = await createCredential();
    return accounts.updateNativeBiometricToken(account, credencial);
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

  async getNumberOfBiometricAuthorizationRequests(mci = customerNumber(KovUser.currentClient)): Promise<number> {
    return Number(await offers.get(mci)) || 0;
  },
  async increaseNumberOfBiometricAuthorizationRequests(mci = customerNumber(KovUser.currentClient)) {
    await offers.put(mci, (await BiometryManager.getNumberOfBiometricAuthorizationRequests(mci)) + 1);
  },
  clearNumberOfBiometricAuthorizationRequests: (mci = customerNumber(KovUser.currentClient)) => offers.remove(mci),
  /** The customer has decided, so nobody asks again. */
  stopBiometricAuthorizationRequests: (mci = customerNumber(KovUser.currentClient)) => offers.put(mci, MAX_OFFERS),

  /** Whether to offer biometric login to whom has just typed a password. */
  async shouldOffer(account: AccountRecord, mci = customerNumber(KovUser.currentClient)): Promise<boolean> {
    if (!(await BiometryManager.deviceHasBiometry()) || hasBiometry(account)) return false;
    return (await BiometryManager.getNumberOfBiometricAuthorizationRequests(mci)) < MAX_OFFERS;
  },
};
