import { AccountManagerPersistenceAS, type AccountMode, type PilotInput } from '@/core/accounts';
import { DeviceRiskSettings } from '@/core/device';
import { FeatureFlag } from '@/core/features';
import { KovLoginParameters, KovRNLoginManager, KovRNPlatform, KovRNUtils, type LoginParameters, shellHas } from '@/core/shell';
import { replaceDeviceId } from '../operations';
import { withoutHyphen } from './credentials';

// Everything that the login needs from the native shell.

/**
 * The shell stores separate keys for persons, companies and customers without an account. This survives the logout, because each
 * login chooses again.
 */
let context = 'PF';
const switchTo = (next: 'PF' | 'PJ' | 'NC') => async () => {
  context = next;
};
export const toPF = switchTo('PF');
export const toPJ = switchTo('PJ');
export const toNC = switchTo('NC');

/** Proves that the login comes from this phone. If the shell can't provide it, the bank decides whether to accept the login. */
export async function getLoginParameters(who: object, mode: AccountMode = 'PF'): Promise<Partial<LoginParameters>> {
  context = mode === 'PJ' || mode === 'NC' ? mode : 'PF';
  return (await KovLoginParameters.getParameterLogin({ ...who, contexto: context })) || {};
}

/** The app stores test the application with a certain account, which has its own context. */
export function changeContextHM(account?: { agencia?: string; conta?: string }): void {
  const named = FeatureFlag.getFeatureValue('LOJA_APPLE_ANDROID');
  if (!account || !named) return;
  const [branch, number] = named.split('/').map(withoutHyphen);
  if (branch === withoutHyphen(account.agencia) && number === withoutHyphen(account.conta)) KovRNUtils.forceChangeContextHM();
  else if (KovRNPlatform.getPlatform() === 'android') KovRNUtils.clearContextHM();
}

type Phone = Partial<LoginParameters>;

/** A pilot in which the phone changes to a new identifier. */
export const isSeedChange = (pilots: PilotInput[]) =>
  pilots.some((pilot) => {
    const { pilotoApp, nomeAplicativo } = typeof pilot === 'string' ? { pilotoApp: pilot } : pilot;
    return (pilotoApp ?? nomeAplicativo) === 'TROCA_SEMENTE_IOS';
  });

export function canChangeIdAto(pilots: PilotInput[], { newDeviceID }: Phone): boolean {
  // If the bank got the new identifier from a phone that keeps the former one, it wouldn't recognise this phone any more.
  if (!newDeviceID || !shellHas('KovRNLoginManager', 'adoptNewId')) return false;
  if (KovRNPlatform.getPlatform() === 'ios') return DeviceRiskSettings.isEnabled() || isSeedChange(pilots);
  return DeviceRiskSettings.isEnabled() && AccountManagerPersistenceAS.getAllClient().length < 2;
}

/** The phone must only use the new identifier after the bank has stored it. If that fails, the next login tries again. */
export async function changeIdAto({ deviceId = '', newDeviceID = '' }: Phone): Promise<boolean> {
  try {
    await replaceDeviceId({ idDispositivoAntigo: deviceId, idDispositivoNovo: newDeviceID });
    await KovRNLoginManager.adoptNewId();
    return true;
  } catch {
    return false;
  }
}
