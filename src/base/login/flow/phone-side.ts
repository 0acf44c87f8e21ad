import { AccountManagerPersistenceAS, type AccountMode, type PilotInput } from '@/core/accounts';
import { DeviceRiskSettings } from '@/core/device';
import { FeatureFlag, PILOT_APP_CONSTANTS } from '@/core/features';
import { KovLoginParameters, KovRNLoginManager, KovRNPlatform, KovRNUtils, type LoginParameters } from '@/core/shell';
import { replaceDeviceId } from '../operations';

// What a login needs of the shell around the application.

/** The shell keeps the keys of persons, companies and customers without an account apart. */
let context = 'PF';
const switchTo = (next: 'PF' | 'PJ' | 'NC') => async () => {
  context = next;
};
export const toPF = switchTo('PF');
export const toPJ = switchTo('PJ');
export const toNC = switchTo('NC');

/** The proof that the login comes from this phone. Without one the login goes on, and the bank decides. */
export async function getLoginParameters(who: object, mode: AccountMode = 'PF'): Promise<Partial<LoginParameters>> {
  await (mode === 'PJ' ? toPJ : mode === 'NC' ? toNC : toPF)();
  return (await KovLoginParameters.getParameterLogin({ ...who, contexto: context })) || {};
}

/** The account with which the application stores test the application has a context of its own. */
export function changeContextHM(account?: { agencia: string; conta: string }): void {
  const named = FeatureFlag.getFeatureValue('LOJA_APPLE_ANDROID');
  if (!account || !named) return;
  const [branch, number] = named.split('/').map((text) => text.replace('-', ''));
  if (branch === account.agencia && number === account.conta) KovRNUtils.forceChangeContextHM();
  else if (KovRNPlatform.getPlatform() === 'android') KovRNUtils.clearContextHM();
}

type Phone = Partial<LoginParameters>;

/** The pilot that lets the phone be known by a new identifier. */
export const isSeedChange = (pilots: PilotInput[]) =>
  pilots.some((pilot) => {
    const { pilotoApp, nomeAplicativo } = typeof pilot === 'string' ? { pilotoApp: pilot } : pilot;
    return (pilotoApp ?? nomeAplicativo) === PILOT_APP_CONSTANTS.TROCA_SEMENTE_IOS;
  });

export function canChangeIdAto(pilots: PilotInput[], { newDeviceID }: Phone): boolean {
  if (!newDeviceID) return false;
  if (KovRNPlatform.getPlatform() === 'ios') return DeviceRiskSettings.isEnabled() || isSeedChange(pilots);
  return DeviceRiskSettings.isEnabled() && AccountManagerPersistenceAS.getAllClient().length < 2;
}

/** The phone takes the new identifier only when the bank has it. False when not: the next login tries again. */
export async function changeIdAto({ deviceId = '', newDeviceID = '' }: Phone): Promise<boolean> {
  try {
    await replaceDeviceId({ idDispositivoAntigo: deviceId, idDispositivoNovo: newDeviceID });
    await KovRNLoginManager.adoptNewId();
    return true;
  } catch {
    return false;
  }
}
