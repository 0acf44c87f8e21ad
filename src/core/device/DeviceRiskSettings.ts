import { FeatureFlag } from '@/core/features';
import { KovRNPlatform } from '@/core/shell';

/** Ids that the device-risk services gave to this device. Releasing the device needs both. */
export const deviceStatus: { deviceId?: string; vskSessionId?: string } = {};

const isOnHere = (feature: string) => FeatureFlag.isFeatureEnabled(`${feature}_${KovRNPlatform.getPlatform().toUpperCase()}`);

/** Which device-risk services run. They are on until the server's parameters switch them off. */
export const DeviceRiskSettings = {
  isEnabled: (): boolean => !isOnHere('VSK_DISABLE'),
  isIncogniaEnabled: (): boolean => !isOnHere('ICGN_DISABLE'),
  /** If the risk service refuses a login, the login may be tried once more without that service. */
  isFallbackEnable: (): boolean => FeatureFlag.isFeatureEnabled('VSK_FALLBACK'),
  BlockTMX: (): boolean => FeatureFlag.isFeatureEnabled('BLOCK_TMX'),
  storeVskSessionId(id?: string): void {
    deviceStatus.vskSessionId = id;
  },
};
