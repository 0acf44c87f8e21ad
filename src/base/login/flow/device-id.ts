import { AccountManagerPersistenceAS, type PilotInput } from '@/core/accounts';
import { DeviceRiskSettings } from '@/core/device';
import { PILOT_APP_CONSTANTS } from '@/core/features';
import { KovRNPlatform, type LoginParameters } from '@/core/shell';
import { replaceDeviceId } from '../operations';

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

/** False when the bank kept the old identifier: the next login tries again. */
export const changeIdAto = ({ deviceId = '', newDeviceID = '' }: Phone): Promise<boolean> =>
  replaceDeviceId({ idDispositivoAntigo: deviceId, idDispositivoNovo: newDeviceID }).then(
    () => true,
    () => false,
  );
