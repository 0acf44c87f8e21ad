import { FeatureFlag } from '@/core/features';
import { KovRNPlatform } from '@/core/shell';

/** What the device-risk services told about this device. The release rules need both. */
export const deviceStatus: { deviceId?: string; vskSessionId?: string } = {};

const isOnHere = (feature: string) => FeatureFlag.isFeatureEnabled(`${feature}_${KovRNPlatform.getPlatform().toUpperCase()}`);

/** Which device-risk services run. The server switches them off, so they run until it has spoken. */
export const DeviceRiskSettings = {
  isEnabled: (): boolean => !isOnHere('VSK_DISABLE'),
  isIncogniaEnabled: (): boolean => !isOnHere('ICGN_DISABLE'),
  /** A login that the service refuses may be tried once more without it. */
  isFallbackEnable: (): boolean => FeatureFlag.isFeatureEnabled('VSK_FALLBACK'),
  BlockTMX: (): boolean => FeatureFlag.isFeatureEnabled('BLOCK_TMX'),
  storeVskSessionId(id?: string): void {
    deviceStatus.vskSessionId = id;
  },
};
